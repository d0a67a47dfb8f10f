import { shareRows } from './share-rows';

test('rows that did not change stay the same objects, wherever they stand now', () => {
  const [gone, kept, changed] = ['a', 'b', 'c'].map((id) => ({ id, price: 1 }));
  const shown = [gone, kept, changed];
  expect(shareRows(shown, structuredClone(shown))).toBe(shown);

  const rows = shareRows(shown, [
    { id: 'b', price: 1 },
    { id: 'c', price: 2 },
  ]) as object[];
  expect(rows).toEqual([kept, { id: 'c', price: 2 }]);
  expect(rows[0]).toBe(kept);
  expect(shareRows(rows, [{ id: 'c', price: 2 }, kept])).toEqual([{ id: 'c', price: 2 }, kept]);
});
