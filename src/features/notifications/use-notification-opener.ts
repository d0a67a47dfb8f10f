import { type Href, useRouter } from 'expo-router';

import { t } from '#/core/texts/t';
import { useSwitchAccount } from '#/features/account/use-switch-account';
import type { InboxNotification } from '#/modules/notifications';
import { showAlert } from '#/ui/kit/show-alert';
import { useHasScreen } from '#/ui/layout/use-has-screen';

import { type NotificationTarget, notificationTarget } from './notification-target';

const FOLLOW_REQUESTS = '/follow-requests';

/** Gives what a press on a notification does; nothing for those that lead nowhere. */
export function useNotificationOpener(): (notification: InboxNotification) => (() => void) | undefined {
  const router = useRouter();
  const hasScreen = useHasScreen();
  const { mutateAsync: switchAccount } = useSwitchAccount({ destination: FOLLOW_REQUESTS });
  const openFollowRequests = (companyId: string) =>
    switchAccount(companyId).catch(() =>
      showAlert({
        title: t('quorvane.notifications.follow-requests-open-failed'),
        message: t('quorvane.common.try-again-later'),
      }),
    );
  return (notification) => {
    const target = notificationTarget(notification);
    if (!target) return undefined;
    const path = pathOf(target);
    if (!hasScreen(path)) return undefined;
    if (target.kind === 'follow-requests') return () => openFollowRequests(target.companyId);
    if (target.kind === 'profile') return () => router.navigate(path as Href);
    return () => router.push(path as Href);
  };
}

function pathOf(target: NotificationTarget): string {
  switch (target.kind) {
    case 'message':
      return `/mensaje?id=${encodeURIComponent(target.id)}`;
    case 'visit':
      return `/cita/${encodeURIComponent(target.id)}`;
    case 'post':
      return `/p/${encodeURIComponent(target.id)}`;
    case 'company':
      return `/company/${encodeURIComponent(target.slug)}`;
    case 'follow-requests':
      return FOLLOW_REQUESTS;
    case 'profile':
    case 'settings':
      return `/${target.kind}`;
  }
}
