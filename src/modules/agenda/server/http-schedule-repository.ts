import { apiPath } from '#/core/http/api-path';
import { conflictAs, type Conflicts } from '#/core/http/conflict-as';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import {
  AbsenceConflictError,
  HoursConflictError,
  WeeklyClosureConflictError,
} from '#/modules/agenda/errors';
import type {
  AbsenceInput,
  BusinessHours,
  HoursRangeInput,
  WeeklyClosureInput,
  WorkOverrideInput,
} from '#/modules/agenda/records/types';

const ABSENCE_CONFLICTS: Conflicts = {
  ABSENCE_OVERLAPS_BOOKINGS: (options) => new AbsenceConflictError('', options),
};
const CLOSURE_CONFLICTS: Conflicts = {
  WEEKLY_CLOSURE_OVERLAPS_BOOKINGS: (options) => new WeeklyClosureConflictError('', options),
};
const HOURS_CONFLICTS: Conflicts = {
  HOURS_LEAVE_BOOKINGS_OUTSIDE: (options) => new HoursConflictError('', options),
};

/** The writes of the schedule; an id that is null creates. What they change comes back with the next sync. */
export class HttpScheduleRepository {
  constructor(private readonly http: Pick<StaffHttpClient, 'post' | 'put' | 'delete'>) {}

  saveAbsence(companyId: string, id: string | null, absence: Partial<AbsenceInput>): Promise<void> {
    return this.save(companyId, 'holidays', id, absence, ABSENCE_CONFLICTS);
  }

  deleteAbsence(companyId: string, id: string): Promise<void> {
    return this.delete(companyId, 'holidays', id);
  }

  saveWeeklyClosure(companyId: string, id: string | null, closure: WeeklyClosureInput): Promise<void> {
    return this.save(companyId, 'weekly-closures', id, closure, CLOSURE_CONFLICTS);
  }

  deleteWeeklyClosure(companyId: string, id: string): Promise<void> {
    return this.delete(companyId, 'weekly-closures', id);
  }

  async updateBusinessHours(companyId: string, hours: BusinessHours): Promise<void> {
    await conflictAs(HOURS_CONFLICTS, this.http.put('/api/admin/business-hours', hours, { companyId }));
  }

  saveWorkOverride(companyId: string, id: string | null, override: WorkOverrideInput): Promise<void> {
    return this.save(companyId, 'employee-work-overrides', id, override, HOURS_CONFLICTS);
  }

  deleteWorkOverride(companyId: string, id: string): Promise<void> {
    return this.delete(companyId, 'employee-work-overrides', id, HOURS_CONFLICTS);
  }

  saveHoursRange(companyId: string, id: string | null, range: HoursRangeInput): Promise<void> {
    return this.save(companyId, 'calendar-view-hours-ranges', id, range);
  }

  deleteHoursRange(companyId: string, id: string): Promise<void> {
    return this.delete(companyId, 'calendar-view-hours-ranges', id);
  }

  private async save(
    companyId: string,
    resource: string,
    id: string | null,
    body: unknown,
    conflicts: Conflicts = {},
  ): Promise<void> {
    await conflictAs(
      conflicts,
      id === null
        ? this.http.post(apiPath`/api/admin/${resource}`, body, { companyId })
        : this.http.put(apiPath`/api/admin/${resource}/${id}`, body, { companyId }),
    );
  }

  private async delete(
    companyId: string,
    resource: string,
    id: string,
    conflicts: Conflicts = {},
  ): Promise<void> {
    await conflictAs(
      conflicts,
      orGone(this.http.delete(apiPath`/api/admin/${resource}/${id}`, { companyId })),
    );
  }
}
