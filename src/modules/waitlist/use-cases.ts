import { settleWrite } from '#/core/query/settle-write';

import type { WaitlistEntry } from './schemas';
import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';
import type { TakeOutcome } from './take-outcome';

export class GetLocalWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(): Promise<WaitlistEntry[] | null> {
    return this.waitlist.getLocal();
  }
}

export class SyncWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(): Promise<WaitlistEntry[]> {
    return this.waitlist.sync();
  }
}

export class LeaveWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string) {
    return settleWrite({
      asked: ['leaveWaitlist', entryId],
      send: () => this.waitlist.leave(entryId),
      isDone: async () => (await this.waitlist.sync()).every(({ id }) => id !== entryId),
    });
  }
}

export class TakeWaitlistOfferUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string): Promise<TakeOutcome> {
    return this.waitlist.take(entryId);
  }
}

export class DeclineWaitlistOfferUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string): Promise<void> {
    return this.waitlist.decline(entryId);
  }
}
