/*
 * Passes an artist's own hours to the repository once they are valid and hold for either a date or
 * a weekday, not both; otherwise it rejects with the same error as business hours do.
 */
import { InvalidBusinessHoursError } from '#/modules/agenda/errors';
import type { WorkOverrideInput } from '#/modules/agenda/records/types';
import type { HttpScheduleRepository } from '#/modules/agenda/server/http-schedule-repository';

import { validWorkOverride } from './work-overrides';

export class SaveWorkOverrideUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  async execute(companyId: string, id: string | null, override: WorkOverrideInput): Promise<void> {
    if (!validWorkOverride(override)) throw new InvalidBusinessHoursError();
    await this.schedule.saveWorkOverride(companyId, id, override);
  }
}
