import { draftOfFlowMessage, flowContent } from './flow-rules';
import { FlowGroupDtoSchema } from './flow-schemas';

const draft = { header: '', body: ' ¿Confirmas tu cita? ', footer: '', buttons: [' Sí ', 'No'] };
const allowed = new Set(['nombre']);

test('a message is written as the server keeps it', () => {
  expect(flowContent('button', { ...draft, header: '*', footer: 'Responde con el número' }, allowed)).toBe(
    '{"type":"button","body":"¿Confirmas tu cita?","buttons":[{"id":"1","label":"Sí"},{"id":"2","label":"No"}],"footer":"Responde con el número"}',
  );
  expect(flowContent('button', { ...draft, header: '*Aviso*', buttons: ['Sí'] }, allowed)).toBe(
    '{"type":"button","body":"¿Confirmas tu cita?","buttons":[{"id":"1","label":"Sí"}],"header":"Aviso"}',
  );
  expect(flowContent('text', { ...draft, header: 'x'.repeat(100) }, allowed)).toBe(
    '{"type":"text","text":"¿Confirmas tu cita?"}',
  );
});

test('variables are checked as soon as it is known which a message may use, also when it is none', () => {
  const save = (allowed: ReadonlySet<string> | null) => () =>
    flowContent('text', { ...draft, body: 'Hola {{nombre}}' }, allowed);
  expect(save(null)).not.toThrow();
  expect(save(new Set())).toThrow(expect.objectContaining({ problem: 'variable' }));
});

test.each([
  [{ body: ' ' }, 'body'],
  [{ body: 'x'.repeat(4001), buttons: [''] }, 'body-long'],
  [{ header: 'x'.repeat(61) }, 'header-long'],
  [{ footer: 'x'.repeat(61) }, 'footer-long'],
  [{ buttons: ['Ver {{total}}'] }, 'variable'],
  [{ buttons: [] }, 'buttons'],
  [{ buttons: ['a', 'b', 'c', 'd'] }, 'buttons'],
  [{ buttons: ['Sí', ' ', 'No'] }, 'button-empty'],
  [{ buttons: ['x'.repeat(21)] }, 'button-long'],
])('%j is refused as %s', (typed, problem) => {
  const save = () => flowContent('button', { ...draft, ...typed }, allowed);
  expect(save).toThrow(expect.objectContaining({ problem }));
});

test.each([
  ['button', { type: 'button', body: 'a', header: null }, { body: 'a', header: '', buttons: [''] }],
  ['button', { type: 'text', body: 'a' }, { body: 'a' }],
  ['text', { type: 'text', body: 'a' }, { body: '' }],
  ['list', { type: 'text', text: 'a' }, { body: 'a', buttons: [] }],
  ['text', { text: 'a' }, { body: '' }],
  ['text', 'not JSON', { body: '' }],
])('a %s message with %j is edited as %j', (kind, content, expected) => {
  const text = typeof content === 'string' ? content : JSON.stringify(content);
  const message = {
    key: 'k',
    label: '',
    kind,
    content: text,
    isOverridden: false,
    overriddenLanguages: null,
  };
  const { messages } = FlowGroupDtoSchema.parse({ flowKey: 'f', label: '', messages: [message] });
  expect(draftOfFlowMessage({ ...messages[0]!, language: 'es' })).toMatchObject(expected);
});
