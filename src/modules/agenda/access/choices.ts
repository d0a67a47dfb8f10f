import type { KnownArtist } from '#/modules/agenda/day/day-columns';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';

const ADD_CHOICES = ['booking', 'absence', 'closure'] as const;

/** What the day's add button offers. */
export function addChoices(allowed: Record<(typeof ADD_CHOICES)[number], boolean>) {
  return ADD_CHOICES.filter((choice) => allowed[choice]);
}

/** The employees that a form of the schedule offers: the present one first, whatever their state. */
export function absenceWhoOptions(
  knownArtists: readonly Pick<KnownArtist, 'id' | 'isActive'>[],
  targets: EmployeeSet,
  maySave: boolean,
  currentEmployeeId: string | null,
): string[] {
  const current = currentEmployeeId === null ? [] : [currentEmployeeId];
  if (!maySave) return current;
  const others = knownArtists.filter(
    ({ id, isActive }) => isActive && id !== currentEmployeeId && hasEmployee(targets, id),
  );
  return [...current, ...others.map(({ id }) => id)];
}
