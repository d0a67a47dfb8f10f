import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import { oneFor } from '#/core/sync/one-for';
import { rowSchema } from '#/core/sync/row-schema';

import { type InboxNotification, InboxNotificationSchema } from './schemas';

/** The consumer's inbox, which the server writes in each language apart. */
export class DeltaNotificationsRepository {
  private readonly collections = new Map<string, DeltaSyncedCollection<InboxNotification>>();

  constructor(
    private readonly http: Pick<HttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  getLocal(language: string): Promise<InboxNotification[]> {
    return this.collection(language).readLocal();
  }

  sync(language: string): Promise<InboxNotification[]> {
    return this.collection(language).sync();
  }

  async markRead(id: string): Promise<void> {
    await this.http.post(apiPath`/api/clients/me/notifications/${id}/read`);
  }

  async markAllRead(): Promise<void> {
    await this.http.post('/api/clients/me/notifications/read-all');
  }

  private collection(language: string): DeltaSyncedCollection<InboxNotification> {
    return oneFor(
      this.collections,
      `notifications:${language}`,
      (name) =>
        new DeltaSyncedCollection(
          this.store,
          name,
          rowSchema(InboxNotificationSchema, ({ id }) => id),
          (knownIds, since) => {
            const path = '/api/clients/me/notifications/sync';
            return this.http.post(path, { knownIds, since }, { params: { language }, reads: true });
          },
        ),
    );
  }
}
