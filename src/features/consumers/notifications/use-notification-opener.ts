import { useRouter } from 'expo-router';

import { t } from '#/core/texts/t';
import { useSwitchAccount } from '#/features/shared/account/use-switch-account';
import type { InboxNotification } from '#/modules/notifications';
import { showAlert } from '#/ui/kit/show-alert';

import { type NotificationTarget, notificationTarget } from './notification-target';

/** Gives what a press on a notification does; nothing for those that lead nowhere. */
export function useNotificationOpener(): (notification: InboxNotification) => (() => void) | undefined {
  const router = useRouter();
  const { mutateAsync: switchAccount } = useSwitchAccount({ destination: '/follow-requests' });
  const openFollowRequests = (companyId: string) =>
    switchAccount(companyId).catch(() =>
      showAlert({
        title: t('quorvane.notifications.follow-requests-open-failed'),
        message: t('quorvane.common.try-again-later'),
      }),
    );
  const open = (target: NotificationTarget) => {
    switch (target.kind) {
      case 'message':
        return router.push({ pathname: '/mensaje', params: { id: target.id } });
      case 'visit':
        return router.push({ pathname: '/cita/[id]', params: { id: target.id } });
      case 'post':
        return router.push({ pathname: '/p/[postId]', params: { postId: target.id } });
      case 'company':
        return router.push({ pathname: '/company/[slug]', params: { slug: target.slug } });
      case 'follow-requests':
        return void openFollowRequests(target.companyId);
      case 'profile':
        return router.navigate('/profile');
      case 'settings':
        return router.push('/settings');
    }
  };
  return (notification) => {
    const target = notificationTarget(notification);
    return target ? () => open(target) : undefined;
  };
}
