import { useContainer } from '#/container/use-container';
import { useScheduleWrite } from '#/features/schedules/use-schedule-write';
import {
  type AgendaAccess,
  type BusinessHours,
  type HoursRange,
  type HoursRangeInput,
  hoursRangeInputFrom,
} from '#/modules/agenda';

/** Takes only what was changed. */
export function useSaveBusinessHours(access: AgendaAccess, existing: BusinessHours) {
  const { saveBusinessHoursUseCase } = useContainer();
  return useScheduleWrite(access, {
    send: async (changes: Partial<BusinessHours>, readLists) => {
      const { businessHours } = await readLists();
      const hours = { ...existing, ...businessHours, ...changes };
      await saveBusinessHoursUseCase.execute(access.owner.companyId, hours);
    },
    isDone: ({ businessHours }, changes) => has(businessHours, changes),
  });
}

/** Takes the whole of a new range (without an id), and of another one only what was changed. */
export function useSaveHoursRange(access: AgendaAccess, id: string | null, former: HoursRangeInput) {
  const { saveHoursRangeUseCase } = useContainer();
  return useScheduleWrite(access, {
    send: async (changes: Partial<HoursRangeInput>, readLists) => {
      const newest = id !== null && (await readLists()).hoursRanges.find((range) => range.id === id);
      const range = { ...former, ...(newest && hoursRangeInputFrom(newest)), ...changes };
      await saveHoursRangeUseCase.execute(access.owner.companyId, id, range);
    },
    isDone: ({ hoursRanges }, changes) =>
      hoursRanges.some((range) => (id === null || range.id === id) && has(range, changes)),
  });
}

export function useDeleteHoursRange(access: AgendaAccess) {
  const { deleteHoursRangeUseCase } = useContainer();
  return useScheduleWrite(access, {
    send: ({ id }: HoursRange) => deleteHoursRangeUseCase.execute(access.owner.companyId, id),
    isDone: ({ hoursRanges }, { id }) => hoursRanges.every((range) => range.id !== id),
  });
}

/** Whether a record is already as the changes would make it. */
function has(record: object | null, changes: object): boolean {
  return JSON.stringify(record) === JSON.stringify({ ...record, ...changes });
}
