import type { WaitlistEntry } from './schemas';
import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class SyncWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(): Promise<WaitlistEntry[]> {
    return this.waitlist.sync();
  }
}
