/*
 * Refuses business hours that fail validation before they reach the repository: `execute` then
 * rejects with `InvalidBusinessHoursError` and saves nothing, while a failure of the repository's
 * own call passes to the caller unchanged.
 */
import { InvalidBusinessHoursError } from '#/modules/agenda/errors';
import type { BusinessHours } from '#/modules/agenda/records/types';
import type { HttpScheduleRepository } from '#/modules/agenda/server/http-schedule-repository';

import { validBusinessHours } from './business-hours';

export class SaveBusinessHoursUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  async execute(companyId: string, hours: BusinessHours): Promise<void> {
    if (!validBusinessHours(hours)) throw new InvalidBusinessHoursError();
    await this.schedule.updateBusinessHours(companyId, hours);
  }
}
