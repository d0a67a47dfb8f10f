import type { Infrastructure } from '#/core/infrastructure';

import { DeltaNotificationsRepository } from './delta-notifications-repository';
import { GetLocalNotificationsUseCase } from './get-local-notifications-use-case';
import { MarkAllNotificationsReadUseCase } from './mark-all-notifications-read-use-case';
import { MarkNotificationReadUseCase } from './mark-notification-read-use-case';
import { SyncNotificationsUseCase } from './sync-notifications-use-case';

export function createNotificationsModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const notifications = new DeltaNotificationsRepository(httpClient, rowStore);
  return {
    getLocalNotificationsUseCase: new GetLocalNotificationsUseCase(notifications),
    syncNotificationsUseCase: new SyncNotificationsUseCase(notifications),
    markNotificationReadUseCase: new MarkNotificationReadUseCase(notifications),
    markAllNotificationsReadUseCase: new MarkAllNotificationsReadUseCase(notifications),
  };
}
