import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class LeaveWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  execute(entryId: string): Promise<void> {
    return this.waitlist.leave(entryId);
  }
}
