import { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';

import { createNotificationsModule } from './create-notifications-module';

const post = jest.fn();
const { getLocalNotificationsUseCase, syncNotificationsUseCase } = createNotificationsModule({
  httpClient: { post } as unknown as HttpClient,
  rowStore: new SqliteRowStore(),
});

const notification = (id: string, more = {}) => ({
  id,
  type: 'ServiceEvent',
  title: 'Lumen',
  body: 'Hola',
  createdAt: '2026-03-05T09:00:00Z',
  read: false,
  ...more,
});
const answer = (changed: unknown[], removedIds: string[] = []) => ({ changed, removedIds, syncedAt: 't1' });

test('each language has an inbox of its own, and what can’t be read holds nothing back', async () => {
  post.mockResolvedValueOnce(answer([notification('1')]));
  await syncNotificationsUseCase.execute('es');
  post.mockResolvedValueOnce(answer([]));
  await syncNotificationsUseCase.execute('en');
  expect(post).toHaveBeenLastCalledWith(
    '/api/clients/me/notifications/sync',
    { knownIds: [], since: null },
    { params: { language: 'en' }, reads: true },
  );

  post.mockResolvedValueOnce(
    answer([notification('2', { actionState: 'unknown' }), notification('3')], ['1']),
  );
  await syncNotificationsUseCase.execute('es');
  expect(await getLocalNotificationsUseCase.execute('es')).toMatchObject([{ id: '3', actionState: null }]);
});
