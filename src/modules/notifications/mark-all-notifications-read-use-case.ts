import type { DeltaNotificationsRepository } from './delta-notifications-repository';

export class MarkAllNotificationsReadUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(): Promise<void> {
    return this.notifications.markAllRead();
  }
}
