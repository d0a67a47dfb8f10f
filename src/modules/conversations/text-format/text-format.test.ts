import { cleanPlainLine } from './plain-line';
import { composeMessage, previewLines } from './preview';
import { insertToken, toggleBullet, toggleMarker } from './text-edits';
import { toSpans } from './to-spans';
import { unknownTokens } from './tokens';

/** Each run with its flags: «hola» in bold is «hola:bold». */
function runs(text: string, allowed?: string[]): string[] {
  return toSpans(text, allowed && new Set(allowed)).map(({ text: run, ...flags }) =>
    [run, ...Object.entries(flags).flatMap(([name, isOn]) => (isOn ? [name] : []))].join(':'),
  );
}

test.each([
  ['', []],
  ['*hola* mundo', ['*:marker', 'hola:bold', '*:marker', ' mundo']],
  ['a*b*', ['a*b*']],
  ['*b*c', ['*b*c']],
  ['* b*', ['* b*']],
  ['*b *', ['*b *']],
  ['*a\nb*', ['*a\nb*']],
  ['*a**b*', ['*:marker', 'a:bold', '*:marker', '*b*']],
  ['**a**', ['*', '*:marker', 'a:bold', '*:marker', '*']],
  ['café*x*', ['café', '*:marker', 'x:bold', '*:marker']],
  ['*_a_*', ['*:marker', '_:bold:marker', 'a:bold:italic', '_:bold:marker', '*:marker']],
  ['x\n~ya~', ['x\n', '~:marker', 'ya:strike', '~:marker']],
  ['{{_a_}}', ['{{_:token', 'a:italic:token', '_}}:token']],
])('%j is drawn as %j', (text, expected) => {
  expect(runs(text)).toEqual(expected);
});

test('a token is unknown when its name is not among those allowed', () => {
  expect(runs('{{nombre}}{{ #nombre }}', ['nombre'])).toEqual(['{{nombre}}{{ #nombre }}:token']);
  expect(runs('{{nombre}}', [])).toEqual(['{{nombre}}:token:unknown']);
  expect(runs('{{/nombre}}', ['nombre'])).toEqual(['{{/nombre}}:token:unknown']);
  expect(unknownTokens('{{a}} {{ b }} {{a}} {{c-d}}', new Set(['b']))).toEqual(['a']);
});

/** A text with its selection between brackets, or the caret as «|». */
function edit(change: typeof toggleBullet, marked: string): string {
  const [before, selected = '', after = ''] = marked.split(/[[\]|]/);
  const start = before!.length;
  const isCaret = marked.includes('|');
  const { text, selection } = change(before + selected + after, {
    start,
    end: isCaret ? start : start + selected.length,
  });
  const part = text.slice(selection.start, selection.end);
  return `${text.slice(0, selection.start)}${part ? `[${part}]` : '|'}${text.slice(selection.end)}`;
}

test.each([
  ['*', 'a|b', 'a*|*b'],
  ['*', 'hola [mundo]', 'hola *[mundo]*'],
  ['*', 'hola *[mundo]*', 'hola [mundo]'],
  ['*', '[*hola*] mundo', '[hola] mundo'],
  ['*', '[  hola  ]', '  *[hola]*  '],
  ['*', 'a[  ]b', 'a[  ]b'],
  ['_', '[uno\n\ndos]', '[_uno_\n\n_dos_]'],
  ['_', '[_uno_\n\n_dos_]', '[uno\n\ndos]'],
  ['*', '[*uno*\ndos]', '[*uno*\n*dos*]'],
  // No marker is left that clients would read.
  ['*', '[*Hola* amigo *Ana*]', '*[Hola amigo Ana]*'],
  ['*', '*[Hola* amigo *Ana]*', '*[Hola amigo Ana]*'],
  // What stands in a token is its name.
  ['_', '[_{{client_name}}_]', '[{{client_name}}]'],
  ['_', '[{{client_name}} _hola_]', '_[{{client_name}} hola]_'],
  ['_', 'a {{client[_na]me}}', 'a _[{{client_name}}]_'],
  ['_', '{{client|_name}}', '_[{{client_name}}]_'],
] as const)('%s on %j gives %j', (marker, before, after) => {
  expect(edit((text, selection) => toggleMarker(text, selection, marker), before)).toBe(after);
});

test.each([
  ['u[no\nd]os', '• u[no\n• d]os'],
  ['• u[no\n• d]os', 'u[no\nd]os'],
  ['[• uno\ndos]', '• [uno\n• dos]'],
  ['|• uno', '|uno'],
  ['|\nuno', '• |\nuno'],
])('a bullet on %j gives %j', (before, after) => {
  expect(edit(toggleBullet, before)).toBe(after);
});

test('a variable takes the place of what is selected, which may run backwards or beyond the text', () => {
  const insertName: typeof toggleBullet = (...at) => insertToken(...at, 'nombre');
  expect(edit(insertName, 'Hola |')).toBe('Hola {{nombre}}|');
  expect(edit(insertName, 'Hola {{fe|cha}}.')).toBe('Hola {{nombre}}|.');
  expect(insertToken('abc', { start: 100, end: -3 }, 'n')).toEqual({
    text: '{{n}}',
    selection: { start: 5, end: 5 },
  });
});

test('a header keeps its words and its variables', () => {
  expect(cleanPlainLine('  *Hola*\n  {{ nombre }} ')).toBe('Hola {{ nombre }}');
  expect(cleanPlainLine('{{client_name}}_')).toBe('{{client_name}}');
  expect([cleanPlainLine('**'), cleanPlainLine(''), cleanPlainLine(null)]).toEqual([null, null, null]);
});

test('a preview shows what clients will read', () => {
  const samples = new Map([['nombre', 'Ana $& Co']]);
  const lines = previewLines('Hola {{nombre}} {{x}}\n\n*Bye*', samples);
  expect(lines.map((line) => line.map(({ text, bold }) => [text, bold]))).toEqual([
    [
      ['Hola Ana $& Co ', false],
      ['{{x}}', false],
    ],
    [],
    [['Bye', true]],
  ]);
  expect(composeMessage(null, ' Hola', ['Sí', ' ', 'No '], '')).toEqual({
    header: null,
    body: 'Hola',
    options: ['1: Sí', '2: No'],
    footer: null,
  });
});
