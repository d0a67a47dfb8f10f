/*
 * Drives ViewBatcher with explicit times instead of a clock, so that the interval, the batch size
 * and the change of day are hit exactly.
 */
import { ViewBatcher } from './view-batcher';

const midnight = Date.parse('2026-03-05T00:00:00Z');
const ids = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => String(from + at));

test('posts go out alone after a pause, else twenty together', () => {
  const batcher = new ViewBatcher();
  expect(batcher.seen('0', midnight)).toEqual(['0']);
  // One millisecond short of the interval, so only the size can release a batch: '20' is the
  // twentieth that waits.
  for (const id of ids(1, 19)) expect(batcher.seen(id, midnight + 4_999)).toBeNull();
  expect(batcher.seen('20', midnight + 4_999)).toEqual(ids(1, 20));

  expect(batcher.seen('21', midnight + 5_000)).toBeNull();
  // '0' was sent already and isn't added, but 5,000 ms have passed since the last batch, so the
  // call still releases '21'.
  expect(batcher.seen('0', midnight + 9_999)).toEqual(['21']);
  expect(batcher.flush(midnight + 10_000)).toBeNull();
});

test('a failed batch waits behind what was seen since, and leaves twenty at a time', () => {
  const batcher = new ViewBatcher();
  batcher.seen('0', midnight);
  for (const id of ids(1, 5)) batcher.seen(id, midnight);
  batcher.failed(ids(6, 25));
  expect(batcher.flush(midnight)).toEqual(ids(1, 20));
  expect(batcher.flush(midnight)).toEqual(ids(21, 25));
});

test('a post counts once for each day', () => {
  const batcher = new ViewBatcher();
  expect(batcher.seen('1', midnight - 1_000)).toEqual(['1']);
  expect(batcher.seen('1', midnight - 500)).toBeNull();
  expect(batcher.seen('1', midnight + 5_000)).toEqual(['1']);
});
