import type { DeltaNotificationsRepository } from './delta-notifications-repository';
import type { InboxNotification } from './schemas';

export class SyncNotificationsUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(language: string): Promise<InboxNotification[]> {
    return this.notifications.sync(language);
  }
}
