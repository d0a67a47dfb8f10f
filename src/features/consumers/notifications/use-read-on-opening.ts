import { useEffect, useState } from 'react';

import { useMarkAllNotificationsRead, type useNotifications } from './use-notifications';

type Inbox = Pick<ReturnType<typeof useNotifications>, 'data' | 'isPending' | 'isError'>;

/**
 * Marks the inbox read once, as soon as its list is there. Gives the ids that were unread then: they stay highlighted
 * while the screen is open, and what arrives later stays unread until the next opening.
 */
export function useReadOnOpening({ data, isPending, isError }: Inbox): ReadonlySet<string> {
  const { mutate: markAllRead } = useMarkAllNotificationsRead();
  const [unreadIds, setUnreadIds] = useState<ReadonlySet<string> | null>(null);
  if (unreadIds === null && data && !isPending && !isError) {
    setUnreadIds(new Set(data.filter(({ read }) => !read).map(({ id }) => id)));
  }
  const hadUnread = unreadIds !== null && unreadIds.size > 0;
  useEffect(() => {
    if (hadUnread) markAllRead();
  }, [hadUnread, markAllRead]);
  return unreadIds ?? NONE;
}

const NONE: ReadonlySet<string> = new Set();
