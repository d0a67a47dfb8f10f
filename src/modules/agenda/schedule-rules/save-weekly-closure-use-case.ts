/*
 * Lets a weekly closure through to the repository only if its hours pass the same check as an
 * absence's: both times null, or an end after the start; otherwise `execute` rejects and nothing
 * is saved.
 */
import { InvalidAbsenceHoursError } from '#/modules/agenda/errors';
import type { WeeklyClosureInput } from '#/modules/agenda/records/types';
import type { HttpScheduleRepository } from '#/modules/agenda/server/http-schedule-repository';

import { validAbsenceHours } from './absences';

export class SaveWeeklyClosureUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  async execute(companyId: string, id: string | null, closure: WeeklyClosureInput): Promise<void> {
    if (!validAbsenceHours(closure)) throw new InvalidAbsenceHoursError();
    await this.schedule.saveWeeklyClosure(companyId, id, closure);
  }
}
