import type { Infrastructure } from '#/core/infrastructure';

import { DeltaNotificationsRepository } from './delta-notifications-repository';
import {
  GetLocalNotificationsUseCase,
  MarkAllNotificationsReadUseCase,
  MarkNotificationReadUseCase,
  SyncNotificationsUseCase,
} from './use-cases';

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
