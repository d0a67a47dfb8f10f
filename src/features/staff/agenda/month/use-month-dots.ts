import { type AgendaAccess, buildMonthDots, canFilterTypes, shownTypes } from '#/modules/agenda';
import { useAgendaMonth } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import type { YearMonth } from '#/ui/format/calendar';

/** What a month's days hold, and the dots that tell it. */
export function useMonthDots(access: AgendaAccess, month: YearMonth, today: string) {
  const bookings = useAgendaMonth(access.owner, month);
  const context = useAgendaContext(access, month, today);
  const types = new Set(shownTypes(access));
  // Who sees bookings only is told whose they are.
  if (!canFilterTypes(access.context)) types.delete('off');
  const dots = buildMonthDots({
    ...month,
    bookings: bookings.data ?? [],
    context: context.data,
    visible: access.visible,
    types,
  });
  return { bookings, context, dots };
}
