import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { useSessionStore } from '#/core/sessions/session-store';
import { countServerChange } from '#/core/server-changes';
import { createNotificationsModule } from '#/modules/notifications';
import { withContainer } from '#/testing/with-container';

import { useNotifications, useUnreadNotificationCount } from './use-notifications';
import { useReadOnOpening } from './use-read-on-opening';

const notification = (id: string) => ({
  id,
  type: 'ServiceEvent',
  title: 'Lumen',
  body: 'Hola',
  createdAt: `2026-03-05T09:0${id}:00Z`,
  read: false,
});

/** The server's inbox. */
let inbox: ReturnType<typeof notification>[];
/** Answers wait for it; what they say is settled before. */
let network: Promise<void>;
let isRefused: boolean;
const markAllRead = jest.fn(async () => {
  await new Promise((resolve) => setTimeout(resolve, 150));
  if (isRefused) throw new Error('refused');
  inbox = inbox.map((each) => ({ ...each, read: true }));
  countServerChange();
});
const post = async (path: string) => {
  if (path.endsWith('/read-all')) return markAllRead();
  const answer = { changed: inbox, removedIds: [], syncedAt: 't' };
  await network;
  return answer;
};
const rowStore = new SqliteRowStore();
const container = createNotificationsModule({ httpClient: { post } as unknown as HttpClient, rowStore });
const { client, wrapper } = withContainer(container);

beforeEach(async () => {
  inbox = [notification('1'), notification('2')];
  network = Promise.resolve();
  isRefused = false;
  markAllRead.mockClear();
  useSessionStore.getState().setSession(true, 'Ana');
  await rowStore.clear('notifications:es');
});
afterEach(() => client.clear());

test('opening the inbox marks it read once, whatever an earlier sync still brings', async () => {
  await container.syncNotificationsUseCase.execute('es');
  let connect = () => {};
  network = new Promise((resolve) => (connect = resolve));
  const { result, counts } = openInbox();
  await waitFor(() => expect(counts).toEqual([0, 2, 0]));

  connect();
  await waitFor(() => expect([client.isMutating(), client.isFetching()]).toEqual([0, 0]));
  expect(counts).toEqual([0, 2, 0]);

  inbox = [...inbox, notification('3')];
  void result.current.refetch();
  await waitFor(() => expect(counts).toEqual([0, 2, 0, 1]));
  expect(result.current.notifications.map(({ id }) => id)).toEqual(['3', '2', '1']);
  expect([...result.current.unreadIds]).toEqual(['1', '2']);
  expect(markAllRead).toHaveBeenCalledTimes(1);
});

test('an inbox that was never synced is marked read when its first list arrives; a refusal shows', async () => {
  isRefused = true;
  const { result, counts } = openInbox();
  await waitFor(() => expect(counts).toEqual([0, 2, 0, 2]));
  expect(result.current.unreadIds.size).toBe(2);
});

test('without a client name nothing is asked for', async () => {
  useSessionStore.getState().setSession(true, null);
  const { result } = openInbox();
  await act(async () => {});
  expect(client.isFetching()).toBe(0);
  expect(result.current).toMatchObject({ isPending: true, notifications: [] });
});

/** The inbox, and beside it a bell; `counts` takes each different number that the bell shows. */
function openInbox() {
  const counts: number[] = [];
  const { result } = renderHook(
    () => {
      const { data } = useUnreadNotificationCount();
      if (counts.at(-1) !== data) counts.push(data);
      const notifications = useNotifications();
      return { ...notifications, unreadIds: useReadOnOpening(notifications) };
    },
    { wrapper },
  );
  return { result, counts };
}
