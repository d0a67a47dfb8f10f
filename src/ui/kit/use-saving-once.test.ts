import { act, renderHook } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { countServerChange } from '#/core/server-changes';

import { answerAlert, useAlertQueue } from './show-alert';
import { useSavingOnce } from './use-saving-once';

const unavailable = new HttpError(503, null, 'unavailable');
const OLD = { id: 'old', name: 'Ana' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Presses a form's button; the server has the records, and loses each answer while its list can't be read. */
function openForm(records: { id: string; name: string }[], name: string) {
  const server = { isListed: true, isAnswering: true, isSaving: true };
  const { result } = renderHook(() =>
    useSavingOnce((lastTry: LastTry) =>
      saveNewRecord({
        ...lastTry,
        readAll: async () => {
          if (!server.isListed) throw unavailable;
          return [...records];
        },
        isLike: (record) => record.name === name,
        create: async () => {
          countServerChange();
          const record = { id: `new ${records.length}`, name };
          if (server.isSaving) records.push(record);
          if (!server.isAnswering) throw new TypeError('Failed to fetch');
          return record;
        },
      }),
    ),
  );
  const press = async (state: Partial<typeof server>, answer?: 'cancel' | 'again') => {
    Object.assign(server, state);
    let outcome: unknown;
    await act(async () => {
      void result.current({}).then(
        ({ id }) => (outcome = id),
        (error: Error) => (outcome = error.name),
      );
      await jest.advanceTimersByTimeAsync(16_000);
      const [question] = useAlertQueue.getState();
      expect(Boolean(question)).toBe(answer !== undefined);
      if (question) answerAlert(question, question.buttons[answer === 'cancel' ? 0 : 1]!);
      await jest.advanceTimersByTimeAsync(16_000);
    });
    return outcome;
  };
  return { press };
}

const AWAY = { isListed: false, isAnswering: false };
const BACK = { isListed: true, isAnswering: true, isSaving: true };

test('a record is added although what is there can’t be read', async () => {
  const { press } = openForm([OLD], 'Ana');
  expect(await press({ isListed: false })).toBe('new 1');
  expect(await press({ isListed: false })).toBe('new 2');
});

test('the next try finds what was saved, or saves it', async () => {
  for (const isSaving of [true, false]) {
    const records = [OLD];
    const { press } = openForm(records, 'Zoe');
    expect(await press({ ...AWAY, isSaving })).toBe('UnknownOutcomeError');
    await press(BACK, isSaving ? 'cancel' : undefined);
    expect(records).toHaveLength(2);
  }
});

test.each([
  ['cancel', 'UnknownOutcomeError', 2],
  ['again', 'new 2', 3],
] as const)('where only people can tell, they are asked first: %s', async (answer, outcome, count) => {
  const records = [OLD];
  const { press } = openForm(records, 'Ana');
  // The old one doesn't pass for the new one.
  expect(await press({ isListed: false, isAnswering: false })).toBe('UnknownOutcomeError');
  expect(await press(BACK, answer)).toBe(outcome);
  expect(records).toHaveLength(count);
});
