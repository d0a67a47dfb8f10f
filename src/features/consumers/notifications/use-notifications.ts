import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { changeShown } from '#/core/query/change-shown';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useSessionStore } from '#/core/sessions/session-store';
import { useLanguage } from '#/core/texts/use-t';
import {
  type InboxNotification,
  NOTIFICATIONS_KEY,
  sortNotifications,
  unreadCount,
} from '#/modules/notifications';
import { useReturnToApp } from '#/platform/use-return-to-app';

const REFETCH_INTERVAL_MS = 60_000;

/** The inbox, newest first. */
export function useNotifications() {
  const inbox = useInbox();
  return { ...inbox, notifications: sortNotifications(inbox.data ?? []) };
}

export function useUnreadNotificationCount(): { data: number } {
  return { data: unreadCount(useInbox().data ?? []) };
}

/** The notifications show as read at once; as unread again if the server doesn't take it. */
export function useMarkAllNotificationsRead() {
  const { markAllNotificationsReadUseCase } = useContainer();
  const queryKey = [...NOTIFICATIONS_KEY, useLanguage()];
  return useMutation({
    mutationFn: async (_: void, { client }) => {
      const unreadIds = new Set<string>();
      await changeShown<InboxNotification>(client, queryKey, (shown) => {
        if (!shown.read) unreadIds.add(shown.id);
        return { ...shown, read: true };
      });
      try {
        await markAllNotificationsReadUseCase.execute();
      } catch (error) {
        // The refresh needs the server too.
        await changeShown<InboxNotification>(client, queryKey, (shown) =>
          unreadIds.has(shown.id) ? { ...shown, read: false } : shown,
        );
        throw error;
      } finally {
        void refreshAfterWrite(client, [queryKey]);
      }
    },
  });
}

function useInbox(): LocalFirstResult<InboxNotification[]> {
  const { getLocalNotificationsUseCase, syncNotificationsUseCase } = useContainer();
  const language = useLanguage();
  const enabled = useSessionStore(({ hasSession, clientName }) => hasSession && clientName !== null);
  const inbox = useLocalFirst(
    [...NOTIFICATIONS_KEY, language],
    () => getLocalNotificationsUseCase.execute(language),
    () => syncNotificationsUseCase.execute(language),
    { enabled, refetchInterval: REFETCH_INTERVAL_MS },
  );
  useReturnToApp(() => {
    if (enabled) void inbox.refetch();
  });
  return inbox;
}
