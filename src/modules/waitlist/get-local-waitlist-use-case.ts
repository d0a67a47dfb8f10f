import type { WaitlistEntry } from './schemas';
import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class GetLocalWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(): Promise<WaitlistEntry[] | null> {
    return this.waitlist.getLocal();
  }
}
