import { bumpLocalDataGeneration } from '#/core/data-generation';
import { RequestTimeoutError } from '#/core/http/fetch-with-timeout';
import { HttpError } from '#/core/http/http-error';
import { countServerChange } from '#/core/server-changes';

import { settleRepeatable, settleWrite } from './settle-write';

const lost = new TypeError('Failed to fetch');
const broken = new HttpError(503, null, 'unavailable');
const taken = new Error('SLOT_TAKEN', { cause: new HttpError(409, 'SLOT_TAKEN', 'refused') });
const late = new RequestTimeoutError('', 20_000);
const toWait = new HttpError(429, null, 'wait');
const unanswered = new Promise(() => {});
const running = new HttpError(409, 'IDEMPOTENCY_IN_PROGRESS', 'running');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Each try and each look gets the next of its answers; afterwards nothing answers at all. */
function settle(tries: unknown[], looks: unknown[] | null, isRepeatable = true, asked?: string[]) {
  const answerWith = (answers: unknown[]) => async () => {
    countServerChange();
    if (answers.length === 0) return new Promise<never>(() => {});
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const send = jest.fn(answerWith(tries));
  const isDone = answerWith(looks ?? []) as () => Promise<boolean>;
  const settled = looks ? settleWrite({ send, isDone, asked, isRepeatable }) : settleRepeatable(send);
  const outcome = settled.catch((error: Error) => error.name);
  return { send, outcome };
}

test.each([
  ['refused', [taken], [], 'Error', 1],
  ['lost, and answered the second time', [lost, 'booked'], [], 'booked', 2],
  ['lost, and refused because of itself', [lost, taken], [true], undefined, 2],
  ['lost, and refused', [broken, taken], [false], 'Error', 2],
  ['late, and not answered the second time either, but done', [late], [true], undefined, 2],
  ['lost, and still at work the second time', [lost, running, 'booked'], [false], 'booked', 3],
  ['late, and then not served', [late, broken, broken], [false, false], 'UnknownOutcomeError', 3],
  ['lost, and late the second time', [lost, unanswered, 'booked'], [false], 'booked', 3],
])('a write that can be repeated is %s', async (_, tries, looks, expected, sends) => {
  const { send, outcome } = settle(tries, looks);
  await jest.advanceTimersByTimeAsync(8_000);
  expect(await outcome).toBe(expected);
  expect(send).toHaveBeenCalledTimes(sends);
});

test.each([
  ['done', [lost, 'booked'], 'booked', 2],
  ['refused', [broken, taken], 'Error', 2],
  ['never answered', [lost, lost, lost], 'UnknownOutcomeError', 3],
  ['done, after a wait', [broken, toWait, 'booked'], 'booked', 3],
  ['not served any more', [lost, toWait, toWait], 'UnknownOutcomeError', 3],
])('a write whose repeats say it all is sent again until it is %s', async (_, tries, expected, sends) => {
  const { send, outcome } = settle(tries, null);
  await jest.advanceTimersByTimeAsync(4_000);
  expect(await outcome).toBe(expected);
  expect(send).toHaveBeenCalledTimes(sends);
});

test.each([
  ['done', [broken], [lost, true], undefined],
  ['done a moment later', [lost], [false, true], undefined],
  ['done, with its result', [broken], ['found'], 'found'],
  ['not done', [broken], [false], 'HttpError'],
  ['not done a moment later either', [lost], [false, false], 'TypeError'],
  ['not done yet', [late], [false, false], 'UnknownOutcomeError'],
])('a write that can’t be repeated is looked for: %s', async (_, tries, looks, expected) => {
  const { send, outcome } = settle(tries, looks, false);
  await jest.advanceTimersByTimeAsync(3_000);
  expect(await outcome).toBe(expected);
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['sent again', 0, 1],
  ['said', 600, 2],
])('nothing is %s once the person has left', async (_, after, sends) => {
  const { send, outcome } = settle([lost], []);
  await jest.advanceTimersByTimeAsync(after);
  bumpLocalDataGeneration();
  await jest.advanceTimersByTimeAsync(16_000);
  expect(await outcome).toBe('PersonLeftError');
  expect(send).toHaveBeenCalledTimes(sends);
});

test('nothing is sent again once people were told that nobody knows', async () => {
  const fails = new Promise((_, reject) => setTimeout(() => reject(lost), 20_000));
  const { send, outcome } = settle([lost, lost, 'booked'], [fails]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await outcome).toBe('UnknownOutcomeError');
  expect(send).toHaveBeenCalledTimes(2);
});

test('when nothing answers, that is said soon, and what is refused next is looked for first', async () => {
  const { outcome } = settle([lost], []);
  await jest.advanceTimersByTimeAsync(16_000);
  expect(await outcome).toBe('UnknownOutcomeError');

  const again = settle([taken], [true]);
  await jest.advanceTimersByTimeAsync(500);
  expect(await again.outcome).toBeUndefined();
});

test.each([
  ['done', ['cancel', 'a'], [true], undefined, 0],
  ['not done', ['cancel', 'a'], [false], 'cancelled', 1],
  ['not to be told', ['cancel', 'a'], [lost], 'UnknownOutcomeError', 0],
  ['another', ['cancel', 'b'], [], 'cancelled', 1],
])(
  'after a write in doubt the same asks first whether it is done: %s',
  async (_, asked, looks, expected, sends) => {
    // Somebody else's doubts don't count.
    bumpLocalDataGeneration();
    const { outcome } = settle([lost], [], false, ['cancel', 'a']);
    await jest.advanceTimersByTimeAsync(16_000);
    expect(await outcome).toBe('UnknownOutcomeError');

    const again = settle(['cancelled'], looks, false, asked);
    expect(await again.outcome).toBe(expected);
    expect(again.send).toHaveBeenCalledTimes(sends);
  },
);
