import { InvalidAbsenceHoursError } from '#/modules/agenda/errors';
import type { AbsenceInput } from '#/modules/agenda/records/types';
import type { HttpScheduleRepository } from '#/modules/agenda/server/http-schedule-repository';

import { validAbsenceDays, validAbsenceHours } from './absences';

export class SaveAbsenceUseCase {
  constructor(private readonly schedule: HttpScheduleRepository) {}

  /** Only a new absence (without an id) may last several days; the server then makes one for each. */
  async execute(companyId: string, id: string | null, absence: AbsenceInput): Promise<void> {
    if (!validAbsenceHours(absence) || !validAbsenceDays(absence)) throw new InvalidAbsenceHoursError();
    const { untilDate, ...fields } = absence;
    const hasSeveralDays = id === null && untilDate !== null && untilDate !== absence.date;
    await this.schedule.saveAbsence(companyId, id, {
      ...fields,
      description: absence.description?.trim() || null,
      ...(hasSeveralDays && { untilDate }),
    });
  }
}
