import { type Href, useRouter, useSegments } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { useContainer } from '#/container/use-container';
import { useActingCompanySession } from '#/modules/accounts';
import { createNotificationRouter } from '#/modules/push';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { type NotificationTap, pushPlatform } from '#/platform/push-notifications';

pushPlatform?.showWhileInFront();

/** Has notices sent to this device, and opens what a pressed one names, while enabled. */
export function usePushNotifications(enabled: boolean): void {
  const { registerPushDeviceUseCase } = useContainer();
  const router = useRouter();
  const [pathOf] = useState(() => createNotificationRouter(new AsyncStorageLocalStorage()));
  const deviceToken = useRef<string | null>(null);

  useEffect(() => {
    if (!enabled) return;
    void registerPushDeviceUseCase.execute({ askPermission: true });
    return pushPlatform?.onDeviceTokenChange((token) => {
      const former = deviceToken.current;
      deviceToken.current = token;
      if (former !== null && former !== token)
        void registerPushDeviceUseCase.execute({ askPermission: false });
    });
  }, [enabled, registerPushDeviceUseCase]);

  // Company mode opens by way of the personal tabs, and its home would take the place of what a notice opens.
  const segments: string[] = useSegments();
  const isOnTheWay = useActingCompanySession() !== null && segments.includes('(tabs)');
  useEffect(() => {
    if (!enabled || isOnTheWay || !pushPlatform) return;
    const open = async (tap: NotificationTap) => {
      const path = await pathOf(tap);
      // With the first screen of its tab beneath, which the tab would otherwise never reach.
      if (path) router.push(path as Href, { withAnchor: true });
    };
    const lastTap = pushPlatform.lastTap();
    if (lastTap) void open(lastTap);
    return pushPlatform.onTap(open);
  }, [enabled, isOnTheWay, router, pathOf]);
}
