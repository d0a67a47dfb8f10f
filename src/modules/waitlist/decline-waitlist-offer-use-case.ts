import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class DeclineWaitlistOfferUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string): Promise<void> {
    return this.waitlist.decline(entryId);
  }
}
