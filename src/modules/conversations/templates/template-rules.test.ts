import {
  baseCell,
  draftOfTemplate,
  EMPTY_TEMPLATE_DRAFT,
  groupTemplates,
  templateInput,
  templateLanguageState,
} from './template-rules';
import type { TemplateCell } from './template-schemas';

const cell = (id: string, templateId: string, details: Partial<TemplateCell>): TemplateCell => ({
  ...EMPTY_TEMPLATE_DRAFT,
  id,
  templateId,
  language: 'es',
  headerImageFileName: null,
  updatedAt: '2024-05-02T10:00:00Z',
  ...details,
});

const es = cell('1', 'corte', { name: 'Corte', headerKind: 'image' });
const en = cell('2', 'corte', { name: 'Haircut', language: 'en', updatedAt: '2024-05-03T09:00:00Z' });

test('a template is named by what was changed last, and sorted by name as Spanish has it', () => {
  const names = (...cells: TemplateCell[]) => groupTemplates(cells).map(({ name }) => name);
  expect(names(en, es)).toEqual(['Haircut']);
  expect(names(es, { ...en, updatedAt: es.updatedAt })).toEqual(['Haircut']);
  expect(names(cell('3', 'b', { name: 'bono' }), cell('4', 'a', { name: 'árbol', updatedAt: '' }))).toEqual([
    'árbol',
    'bono',
  ]);
});

test.each([
  // The base language, its translations' dates by language, and their states.
  ['es', { es: '2', en: '1' }, ['base', 'outdated', 'missing']],
  ['es', { es: '2', en: '2', fr: '3' }, ['base', 'translated', 'translated']],
  ['fr', { es: '2', en: '1' }, ['translated', 'translated', 'base']],
])('with base %s and texts of %j the languages are %j', (base, dates, expected) => {
  const cells = Object.entries(dates).map(([language, updatedAt]) =>
    cell(language, 't', { language, updatedAt }),
  );
  const [template] = groupTemplates(cells);
  expect(['es', 'en', 'fr'].map((language) => templateLanguageState(template!, language, base))).toEqual(
    expected,
  );
});

test('a translation takes the name that the template has by now', () => {
  const [template] = groupTemplates([{ ...es, name: 'Corte y barba', updatedAt: '2025' }, en]);
  expect(draftOfTemplate(template!, 'en', 'es')).toMatchObject({ name: 'Corte y barba', headerKind: 'none' });
  expect(draftOfTemplate(template!, 'fr', 'es')).toEqual({
    ...EMPTY_TEMPLATE_DRAFT,
    name: 'Corte y barba',
    headerKind: 'image',
  });
  // The company has begun to write in French, and the oldest text has a former name.
  expect(baseCell(template!, 'fr')).toBe(en);
  expect(draftOfTemplate(template!, 'fr', 'fr').name).toBe('Corte y barba');
});

const draft = { ...EMPTY_TEMPLATE_DRAFT, name: ' Corte ', body: ' Hola {{nombre}} ' };
const allowed = new Set(['nombre']);

test.each([
  [{ name: ' ' }, 'name'],
  [{ name: 'x'.repeat(201), body: '' }, 'name-long'],
  [{ headerKind: 'text', headerText: '**' }, 'header'],
  [{ headerKind: 'text', headerText: 'x'.repeat(61) }, 'header-long'],
  [{ body: '\n' }, 'body'],
  [{ body: `${'x'.repeat(3999)}  ` }, 'body-long'],
  [{ footer: 'x'.repeat(61) }, 'footer-long'],
  [{ footer: '{{total}}' }, 'variable'],
  [{ headerText: '{{total}}' }, 'variable'],
] as const)('%j is refused as %s', (typed, problem) => {
  expect(() => templateInput({ ...draft, ...typed }, allowed)).toThrow(expect.objectContaining({ problem }));
});

test('what is typed is cleaned before it is saved', () => {
  expect(templateInput({ ...draft, headerKind: 'text', headerText: ' *Hola* ' }, allowed)).toEqual({
    name: 'Corte',
    headerKind: 'text',
    headerText: 'Hola',
    body: 'Hola {{nombre}}',
    footer: null,
  });
  const name = 'x'.repeat(200);
  expect(templateInput({ ...draft, name: ` ${name} `, headerText: 'a', footer: '{{x}}' }, null)).toEqual({
    name,
    headerKind: 'none',
    headerText: null,
    body: 'Hola {{nombre}}',
    footer: '{{x}}',
  });
});
