import { useState } from 'react';

import { useActingCompanySession, useCompanyClock } from '#/modules/accounts';
import { type AgendaAccess, buildDayTimeline, shownTypes, slotInterval } from '#/modules/agenda';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { monthOf, shiftDate } from '#/ui/format/calendar';

/** One day of the agenda, laid out, and the way to others. It starts with the given date. */
export function useAgendaDayView(access: AgendaAccess, initialDate: string) {
  const [date, setDate] = useState(initialDate);
  const { today, nowMinutes } = useCompanyClock();
  const ownEmployeeId = useActingCompanySession()?.employeeId ?? null;
  const day = useAgendaDay(access.owner, date);
  const { data: context, ...contextRead } = useAgendaContext(access, monthOf(date));
  const { artist, knownArtists, serviceName } = useAgendaNames(access);
  const types = shownTypes(access);

  const timeline = buildDayTimeline({
    date,
    bookings: (types.has('appointment') && day.data) || [],
    // An artist's own hours show all the same.
    context: types.has('off') ? context : { ...context, dayOffs: [], weeklyClosures: [] },
    visible: access.visible,
    ownEmployeeId,
    knownArtists,
  });
  const columns = timeline.columns.map(artist);
  return {
    date,
    today,
    isToday: date === today,
    nowMinutes,
    timeline,
    /** One for each column of the timeline. */
    columns,
    ownEmployeeId,
    businessHours: context.businessHours,
    artistName: (employeeId: string) => artist(employeeId).name,
    serviceName,
    slotInterval: slotInterval(context.businessHours),
    /** More may come, also columns. */
    isPending: contextRead.isPending || day.isPending,
    isError: day.isError,
    /** What is shown may be old. */
    isOffline: (day.isSyncFailed || contextRead.isSyncFailed) && !day.isError,
    refresh: () => Promise.all([day.refetch(), contextRead.refetch()]),
    shift: (days: number) => setDate((shown) => shiftDate(shown, days)),
    goToday: () => setDate(today),
    goToDay: setDate,
  };
}
