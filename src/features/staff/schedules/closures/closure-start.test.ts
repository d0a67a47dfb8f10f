import { closureStartFrom } from './closure-start';

test.each([
  ['0', 0],
  ['6', 6],
  ['7', null],
  ['01', null],
  ['x', null],
  ['', null],
])('the day «%s» of an address opens %s', (day, dayOfWeek) => {
  expect(closureStartFrom({ id: '', day })).toEqual({ id: null, dayOfWeek });
});
