import { CountedDate, CountedTime } from './counted-times';

test.each([
  ['2026-02-28', '2026-02-28', CountedDate],
  ['2026-02-28T00:00:00Z', '2026-02-28', CountedDate],
  ['2026-02-30', undefined, CountedDate],
  ['28/02/2026', undefined, CountedDate],
  ['09:30', '09:30', CountedTime],
  ['09:30:00.0000000', '09:30', CountedTime],
  ['24:00', '24:00', CountedTime],
  ['25:00', undefined, CountedTime],
  ['9.30 am', undefined, CountedTime],
])('%s counts as %s', (text, read, schema) => {
  expect(schema.safeParse(text).data).toBe(read);
});
