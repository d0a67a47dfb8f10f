import type { DeltaNotificationsRepository } from './delta-notifications-repository';
import type { InboxNotification } from './schemas';

export class GetLocalNotificationsUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(language: string): Promise<InboxNotification[]> {
    return this.notifications.getLocal(language);
  }
}

export class SyncNotificationsUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(language: string): Promise<InboxNotification[]> {
    return this.notifications.sync(language);
  }
}

export class MarkNotificationReadUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(id: string): Promise<void> {
    return this.notifications.markRead(id);
  }
}

export class MarkAllNotificationsReadUseCase {
  constructor(private readonly notifications: DeltaNotificationsRepository) {}

  execute(): Promise<void> {
    return this.notifications.markAllRead();
  }
}
