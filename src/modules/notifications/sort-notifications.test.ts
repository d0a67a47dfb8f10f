import type { InboxNotification } from './schemas';
import { sortNotifications } from './sort-notifications';

test('newest first; at the same moment the greater id first', () => {
  const list = [
    { id: 'a', createdAt: '2026-03-05T09:00:00Z' },
    { id: 'c', createdAt: '2026-03-04T09:00:00Z' },
    { id: 'b', createdAt: '2026-03-05T09:00:00Z' },
  ] as InboxNotification[];
  expect(sortNotifications(list).map(({ id }) => id)).toEqual(['b', 'a', 'c']);
});
