import type { StaffWaitlistInput } from '#/modules/clients/records/waitlist-schemas';
import type { DeltaWaitlistRepository } from '#/modules/clients/server/delta-waitlist-repository';

import { waitlistInput } from './waitlist-input';

export class AddToWaitlistUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  /** `now` is the company's date and time (YYYY-MM-DDTHH:MM). */
  async execute(companyId: string, input: StaffWaitlistInput, now: string): Promise<void> {
    await this.waitlist.addToWaitlist(companyId, waitlistInput(input, now));
  }
}
