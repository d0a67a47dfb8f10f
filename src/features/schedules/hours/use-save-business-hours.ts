import { useContainer } from '#/container/use-container';
import { changesOf } from '#/features/schedules/use-row-writes';
import { useScheduleWrite } from '#/features/schedules/use-schedule-write';
import type { AgendaAccess, BusinessHours } from '#/modules/agenda';

/** Takes only what was changed. */
export function useSaveBusinessHours(access: AgendaAccess, existing: BusinessHours) {
  const { saveBusinessHoursUseCase } = useContainer();
  return useScheduleWrite(access, {
    list: 'businessHours',
    send: async (changes: Partial<BusinessHours>, readLists) => {
      const { businessHours } = await readLists();
      const hours = { ...existing, ...businessHours, ...changes };
      await saveBusinessHoursUseCase.execute(access.owner.companyId, hours);
    },
    isDone: ({ businessHours }, changes) => Object.keys(changesOf(businessHours, changes)).length === 0,
  });
}
