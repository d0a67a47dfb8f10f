import { liveFormatMoneyInput } from '#/ui/format/money';

import { keepCursor } from './keep-cursor.web';

test.each([
  ['1.29|34.567,89', '12.9|34.567,89'],
  // Backspace over a group mark goes on to the digit before it.
  ['1|934.567', '1|.934.567'],
  ['12,|34', '12,|34'],
  ['-|12', '-|12'],
  ['1.2345|', '12.345|'],
])('the cursor of "%s" stands in "%s" after regrouping', (typed, shown) => {
  const [before = '', after = ''] = typed.split('|');
  const input = {
    value: before + after,
    selectionEnd: before.length,
    setSelectionRange: (_start: number, end: number) => (input.selectionEnd = end),
  };
  const text = liveFormatMoneyInput(input.value);
  keepCursor({ target: input } as never, text, (part) => part.replaceAll('.', ''));
  // A field puts the cursor at the end of a text that is new to it.
  const cursor = input.value === text ? input.selectionEnd : text.length;
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(shown);
});
