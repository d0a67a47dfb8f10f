import type { JoinWaitlistRequest, JoinWaitlistResult } from './schemas';
import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class JoinWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  async execute(request: JoinWaitlistRequest): Promise<JoinWaitlistResult> {
    if (request.toTime <= request.fromTime) {
      throw new Error('El final del rango tiene que ser después del inicio.');
    }
    return this.waitlist.join(request);
  }
}
