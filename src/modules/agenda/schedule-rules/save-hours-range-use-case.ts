/*
 * Validates a range of hours, tidies its weekdays and hands it to the repository; an invalid range
 * rejects before anything is sent.
 */
import { InvalidBusinessHoursError } from '#/modules/agenda/errors';
import type { HoursRangeInput } from '#/modules/agenda/records/types';
import type { HttpScheduleRepository } from '#/modules/agenda/server/http-schedule-repository';

import { validHoursRange } from './business-hours';

export class SaveHoursRangeUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  async execute(companyId: string, id: string | null, range: HoursRangeInput): Promise<void> {
    if (!validHoursRange(range)) throw new InvalidBusinessHoursError();
    // Copies before sorting, so the caller's array keeps its order: [3, 1, 3] is sent as [1, 3].
    const daysOfWeek = [...new Set(range.daysOfWeek)].sort((a, b) => a - b);
    await this.schedule.saveHoursRange(companyId, id, { ...range, daysOfWeek });
  }
}
