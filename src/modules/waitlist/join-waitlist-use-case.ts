import { hasFields } from '#/core/has-fields';
import { settleWrite } from '#/core/query/settle-write';

import type { JoinWaitlistRequest, JoinWaitlistResult, WaitlistEntry } from './schemas';
import type { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';

export class JoinWaitlistUseCase {
  constructor(private readonly waitlist: SnapshotWaitlistRepository) {}

  async execute(request: JoinWaitlistRequest): Promise<JoinWaitlistResult> {
    if (request.toTime <= request.fromTime) {
      throw new Error('El final del rango tiene que ser después del inicio.');
    }
    const joined = await settleWrite<JoinWaitlistResult>({
      asked: ['joinWaitlist', request],
      send: () => this.waitlist.join(request),
      isDone: async () => {
        const held = (await this.waitlist.sync()).find((entry) => asksFor(entry, request));
        return held ? { id: held.id, alreadyJoined: false } : false;
      },
    });
    return joined!;
  }
}

function asksFor(entry: WaitlistEntry, { date, fromTime, toTime, ...wanted }: JoinWaitlistRequest): boolean {
  return (
    hasFields(entry, { ...wanted, fromDate: date }) &&
    // The server may leave the seconds out.
    fromTime.startsWith(entry.fromTime) &&
    toTime.startsWith(entry.toTime)
  );
}
