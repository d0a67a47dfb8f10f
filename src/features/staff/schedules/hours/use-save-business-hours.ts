/*
 * Saves the business hours by laying the changes over the newest hours that the lists give, so
 * that what others changed in other fields meanwhile is kept.
 */
import { useContainer } from '#/container/use-container';
import { hasFields } from '#/core/has-fields';
import { newestIn } from '#/features/staff/schedules/newest-in';
import { useScheduleWrite } from '#/features/staff/schedules/use-schedule-write';
import type { AgendaAccess, BusinessHours } from '#/modules/agenda';

/** Takes only what was changed. */
export function useSaveBusinessHours(access: AgendaAccess, existing: BusinessHours) {
  const { saveBusinessHoursUseCase } = useContainer();
  return useScheduleWrite(access, {
    send: async (changes: Partial<BusinessHours>, readLists) => {
      const businessHours = newestIn(await readLists(), 'businessHours');
      // The later spread wins: the changes over the newest hours, and those over the ones handed
      // in. Null newest hours add nothing, which leaves existing as the base.
      const hours = { ...existing, ...businessHours, ...changes };
      await saveBusinessHoursUseCase.execute(access.owner.companyId, hours);
    },
    asked: (changes) => ['save', 'businessHours', changes],
    isDone: (lists, changes) => hasFields(newestIn(lists, 'businessHours') ?? {}, changes),
  });
}
