import type { DeltaNotificationsRepository } from './delta-notifications-repository';
import type { InboxNotification } from './schemas';

export class GetLocalNotificationsUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(language: string): Promise<InboxNotification[]> {
    return this.notifications.getLocal(language);
  }
}
