import type { QueryClient } from '@tanstack/react-query';

import { changeShown } from '#/core/query/change-shown';
import { useI18nStore } from '#/core/texts/i18n-store';

import type { InboxNotification } from './schemas';

export const NOTIFICATIONS_KEY = ['notifications'];

/**
 * What the consumer has answered asks no more. The server says the same, but on a slow network so late that people
 * would answer again.
 */
export function showAnswered(
  client: QueryClient,
  isAnswered: (notification: InboxNotification) => boolean,
  actionState: InboxNotification['actionState'],
): Promise<void> {
  const queryKey = [...NOTIFICATIONS_KEY, useI18nStore.getState().language];
  return changeShown<InboxNotification>(client, queryKey, (notification) =>
    notification.actionState === 'pending' && isAnswered(notification)
      ? { ...notification, actionState }
      : notification,
  );
}
