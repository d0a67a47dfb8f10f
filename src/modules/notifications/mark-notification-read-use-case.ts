import type { DeltaNotificationsRepository } from './delta-notifications-repository';

export class MarkNotificationReadUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(id: string): Promise<void> {
    return this.notifications.markRead(id);
  }
}
