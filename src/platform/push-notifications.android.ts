import { isRunningInExpoGo } from 'expo';
import Constants from 'expo-constants';
import type * as ExpoNotifications from 'expo-notifications';

import type { NotificationTap, PushPermission, PushPlatform } from './push-notifications';

export type { NotificationTap, PushPermission, PushPlatform };

const DEFAULT_CHANNEL_ID = 'default';

// Expo Go has no push, and there the package fails as soon as it is loaded.
export const pushPlatform: PushPlatform | null = isRunningInExpoGo()
  ? null
  : // eslint-disable-next-line @typescript-eslint/no-require-imports
    createPushPlatform(require('expo-notifications'));

function createPushPlatform(notifications: typeof ExpoNotifications): PushPlatform {
  return {
    async ensureChannel() {
      await notifications.setNotificationChannelAsync(DEFAULT_CHANNEL_ID, {
        name: 'Avisos',
        importance: notifications.AndroidImportance.HIGH,
      });
    },

    getPermission: () => notifications.getPermissionsAsync(),
    requestPermission: () => notifications.requestPermissionsAsync(),

    async getToken() {
      const projectId: string | undefined = Constants.expoConfig?.extra?.eas?.projectId;
      if (!projectId) throw new Error('Falta el id del proyecto de avisos en la configuración de la app.');
      return (await notifications.getExpoPushTokenAsync({ projectId })).data;
    },

    async invalidateToken() {
      // Otherwise the push service goes on with the device's next token.
      await notifications.setAutoServerRegistrationEnabledAsync(false);
      await notifications.unregisterForNotificationsAsync();
    },

    showWhileInFront() {
      notifications.setNotificationHandler({
        handleNotification: async () => ({
          shouldShowBanner: true,
          shouldShowList: true,
          shouldPlaySound: true,
          shouldSetBadge: false,
        }),
      });
    },

    lastTap() {
      const response = notifications.getLastNotificationResponse();
      return response && tapOf(response);
    },

    onTap(listener) {
      const subscription = notifications.addNotificationResponseReceivedListener((response) =>
        listener(tapOf(response)),
      );
      return () => subscription.remove();
    },

    onDeviceTokenChange(listener) {
      const subscription = notifications.addPushTokenListener(({ data }) => listener(String(data)));
      return () => subscription.remove();
    },
  };
}

function tapOf({ notification }: ExpoNotifications.NotificationResponse): NotificationTap {
  const { identifier, content } = notification.request;
  // A later notification may bear the same identifier, to replace the former one.
  return { id: `${identifier} ${notification.date}`, data: content.data };
}
