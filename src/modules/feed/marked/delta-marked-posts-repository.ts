import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import type { RowSchema } from '#/core/sync/row-schema';

interface MarkedPosts<Post> {
  name: string;
  version: string;
  syncPath: string;
  schema: RowSchema<Post>;
}

/** The posts that the consumer saved, or liked, in the language of the app: the server translates them. */
export class DeltaMarkedPostsRepository<Post> {
  private held: { name: string; posts: DeltaSyncedCollection<Post> } | null = null;

  constructor(
    private readonly http: Pick<HttpClient, 'post'>,
    private readonly store: SqliteRowStore,
    private readonly appLanguage: () => string,
    private readonly marked: MarkedPosts<Post>,
  ) {}

  getLocal(): Promise<Post[]> {
    return this.collection().readLocal();
  }

  sync(): Promise<Post[]> {
    return this.collection().sync();
  }

  patchLocal(postId: string, update: (post: Post) => Post): Promise<void> {
    return this.collection().patchLocal(postId, update);
  }

  private collection(): DeltaSyncedCollection<Post> {
    const { name: prefix, version, syncPath, schema } = this.marked;
    const name = `${prefix}:${version}:${this.appLanguage()}`;
    if (this.held?.name !== name) {
      const posts = new DeltaSyncedCollection(this.store, name, schema, (knownIds, since) =>
        this.http.post(syncPath, { knownIds, since }, { reads: true }),
      );
      this.held = { name, posts };
      // Those of other languages would never be synced again.
      this.store.clearOthers(prefix, name).catch(() => {});
    }
    return this.held.posts;
  }
}
