import type { SyncChange } from '#/core/sync/sync-engine';

import { SignalRCalendarChanges } from './signalr-calendar-changes';

/** A hub that connects as `start` says. */
function hub() {
  const start = jest.fn(async () => {});
  const stop = jest.fn(async () => {});
  const state = { tell: (_: SyncChange) => {}, lose: () => {}, comeToFront: () => {}, start, stop };
  const connect = jest.fn((_address: string, _token: () => Promise<string>) => ({
    on: (_event: string, listener: typeof state.tell) => (state.tell = listener),
    onclose: (listener: () => void) => (state.lose = listener),
    start,
    stop,
  }));
  const onForeground = (listener: () => void) => {
    state.comeToFront = listener;
    return () => (state.comeToFront = () => {});
  };
  const tokens = { getValidAccessToken: async () => null };
  const changes = new SignalRCalendarChanges('https://api.test', tokens, connect, onForeground);
  return { ...state, state, connect, changes };
}

const booked: SyncChange = { collection: 'bookings', modifiedAt: '2026-03-02T10:00:00Z' };

beforeEach(() => jest.useFakeTimers());

test('all listeners of a company share one connection, which the last one ends', async () => {
  const { changes, connect, state, start, stop } = hub();
  const [first, second] = [jest.fn(), jest.fn()];
  const leaveFirst = changes.subscribe('salon', first);
  const leaveSecond = changes.subscribe('salon', second);
  await jest.advanceTimersByTimeAsync(60_000);
  expect([connect.mock.calls.length, start.mock.calls.length]).toEqual([1, 1]);
  expect(connect.mock.calls[0]?.[0]).toBe('https://api.test/hubs/calendar');
  expect(await connect.mock.calls[0]?.[1]()).toBe('');

  state.tell(booked);
  leaveFirst();
  state.comeToFront();
  expect([first.mock.calls, second.mock.calls]).toEqual([[[booked]], [[booked], [null]]]);
  expect([start.mock.calls.length, stop.mock.calls.length]).toEqual([1, 0]);
  leaveSecond();
  expect(stop).toHaveBeenCalledTimes(1);

  changes.subscribe('salon', first);
  changes.subscribe('spa', first);
  expect([connect.mock.calls.length, stop.mock.calls.length]).toEqual([3, 2]);
});

test('a connection that fails or is lost is tried until it is back; then anything may have changed', async () => {
  const { changes, state, start } = hub();
  const listener = jest.fn();
  start.mockRejectedValue(new Error('offline'));
  const leave = changes.subscribe('salon', listener);
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(start.mock.calls.length).toBeGreaterThan(100);
  expect(listener).not.toHaveBeenCalled();

  start.mockResolvedValue();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(listener.mock.calls).toEqual([[null]]);

  start.mockClear();
  state.lose();
  await jest.advanceTimersByTimeAsync(0);
  expect([start.mock.calls.length, listener.mock.calls.length]).toEqual([1, 2]);

  start.mockRejectedValue(new Error('offline'));
  state.lose();
  await jest.advanceTimersByTimeAsync(2_500);
  // What is shown is synced once, so that it can say that it may be old.
  expect(listener).toHaveBeenCalledTimes(3);
  start.mockClear();
  state.comeToFront();
  expect(start).toHaveBeenCalledTimes(1);
  leave();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(start).toHaveBeenCalledTimes(1);
});

test('a server that closes each connection at once is left some time', async () => {
  const { changes, state, start } = hub();
  start.mockImplementation(async () => void setTimeout(() => state.lose(), 20));
  const leave = changes.subscribe('salon', jest.fn());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(start.mock.calls.length).toBeLessThan(10);
  leave();
});

test('a sync waits for the first connection, but not for long; what it may have missed is read again', async () => {
  const { changes, start } = hub();
  await changes.opened();
  let connect = () => {};
  start.mockImplementation(() => new Promise((resolve) => (connect = resolve)));
  const opened = jest.fn();
  const listener = jest.fn();

  void changes.opened().then(opened);
  const leave = changes.subscribe('salon', listener);
  await jest.advanceTimersByTimeAsync(500);
  expect(opened).not.toHaveBeenCalled();
  connect();
  await jest.advanceTimersByTimeAsync(0);
  expect([opened.mock.calls.length, listener.mock.calls.length]).toEqual([1, 0]);
  leave();

  changes.subscribe('salon', listener);
  void changes.opened().then(opened);
  await jest.advanceTimersByTimeAsync(3_000);
  expect([opened.mock.calls.length, listener.mock.calls.length]).toEqual([2, 0]);
  connect();
  await jest.advanceTimersByTimeAsync(0);
  expect(listener.mock.calls).toEqual([[null]]);
});
