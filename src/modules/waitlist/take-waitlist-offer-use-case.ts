import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';
import type { TakeOutcome } from './take-outcome';

export class TakeWaitlistOfferUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string): Promise<TakeOutcome> {
    return this.waitlist.take(entryId);
  }
}
