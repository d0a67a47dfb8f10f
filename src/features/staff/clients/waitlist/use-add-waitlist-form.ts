/*
 * Holds what is being filled in to put a client on the waiting list, and works out the rest on
 * each render. The raw choices are stored as they were made. The artist, days and hours handed out
 * are checked again against the service's artists, today's date and the hours of the first day, so
 * a choice that no longer fits gives way without a reset. What comes of it is gathered in one
 * window, which save sends together with client, service and artist.
 */
import { useState } from 'react';

import { useBookableEmployees } from '#/features/staff/clients/data/use-bookable-employees';
import { useTellWhoClosed } from '#/features/staff/clients/data/use-tell-who-closed';
import { useAddToWaitlist } from '#/features/staff/clients/data/use-waitlist-writes';
import { useCompanyClock } from '#/modules/accounts';
import { type AgendaAccess, dayAxis } from '#/modules/agenda';
import { serviceArtists, waitlistServices } from '#/modules/clients';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { monthOf } from '#/ui/format/calendar';
import { toTime } from '#/ui/format/times';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { TIME_BAR_STEP_MINUTES } from '#/ui/time-slider/time-bar';
import type { TimeRange } from '#/ui/time-slider/time-range';

import { waitlistHours } from './waitlist-hours';

export interface WaitingClient {
  clientId: string;
  name: string;
}

/** Who is to wait for what, as it is being filled in. */
export function useAddWaitlistForm(access: AgendaAccess, fixedClient: WaitingClient | null) {
  const { owner } = access;
  const { companyId } = owner;
  const { today, nowMinutes } = useCompanyClock();
  const bookable = useBookableEmployees(companyId);
  const catalog = useServiceCatalog(companyId);
  const addition = useAddToWaitlist(owner);
  const oneAtATime = useOneAtATime();
  const tellWhoClosed = useTellWhoClosed();

  const [client, setClient] = useState(fixedClient);
  const [serviceId, setServiceId] = useState<string | null>(null);
  const [chosenArtist, setArtist] = useState<string | null>(null);
  const [days, setDays] = useState({ from: today, until: today });
  const [chosenHours, setHours] = useState<TimeRange | null>(null);

  const artists = serviceArtists(catalog.data, serviceId, bookable);
  // Only null lets an entry go without an artist. With a list, even an empty one, isReady asks for
  // an employeeId.
  const mayBeAnyone = bookable === null;
  const onlyArtist = !mayBeAnyone && artists.length === 1 ? artists[0] : undefined;
  // A chosen artist counts only while the service has them, so switching services can drop the
  // choice. A sole artist is then taken without being chosen, unless anyone may do it: there null
  // stays and means anyone.
  const employeeId = (artists.find(({ id }) => id === chosenArtist) ?? onlyArtist)?.id ?? null;

  // The form may stay open past midnight.
  const fromDate = days.from > today ? days.from : today;
  // Never before the first day: if 3 to 4 March was stored and today is the 5th, the window
  // becomes 5 to 5 March. Dates are YYYY-MM-DD, so comparing them as text follows the calendar.
  const toDate = days.until > fromDate ? days.until : fromDate;
  const isToday = fromDate === today;
  const { data: context } = useAgendaContext(access, monthOf(fromDate), today);
  // The first day alone sets the hours, even when the wait spans several days.
  const hours = waitlistHours(dayAxis(fromDate, context, []), isToday ? nowMinutes : null, chosenHours);
  const window = { fromDate, fromTime: toTime(hours.start), toDate, toTime: toTime(hours.end) };

  return {
    client,
    setClient,
    catalog,
    services: waitlistServices(catalog.data, bookable),
    serviceId,
    setServiceId,
    artists,
    mayBeAnyone,
    employeeId,
    /** Null for anyone. */
    setArtist,
    today,
    // Takes the last day along if it would fall behind: from 3 to 5 March, a new first day of the
    // 8th gives 8 to 8.
    setFromDate: (from: string) => setDays({ from, until: toDate > from ? toDate : from }),
    setToDate: (until: string) => setDays({ from: fromDate, until }),
    hours,
    // With steps of 15, minute 607 becomes 600 and 608 becomes 615. A bar that ends at 1439 keeps
    // that minute: rounded to 1440 it would lie past the day's end, and waitlistHours would
    // discard the whole choice.
    setHours(start: number, end: number) {
      // From the day's last minute, a step back ends between two quarters of an hour.
      const toStep = (minute: number) =>
        minute === hours.bar?.max
          ? minute
          : Math.round(minute / TIME_BAR_STEP_MINUTES) * TIME_BAR_STEP_MINUTES;
      setHours({ start: toStep(start), end: toStep(end) });
    },
    window,
    startsInPast: isToday && hours.start <= nowMinutes,
    isReady: client !== null && serviceId !== null && (employeeId !== null || mayBeAnyone),
    isSaving: addition.isPending,
    error: addition.error,
    /** A form that was closed meanwhile hears nothing of a success. */
    save: (onSaved: () => void) =>
      oneAtATime(async () => {
        // Nothing is checked here, so the caller has to wait for isReady.
        const input = { clientId: client?.clientId ?? null, serviceId, employeeId, ...window };
        const now = `${today}T${toTime(nowMinutes)}`;
        await addition
          .mutateAsync({ input, now }, { onSuccess: onSaved })
          .catch(tellWhoClosed(client?.name ?? null));
      }),
  };
}

export type AddWaitlistForm = ReturnType<typeof useAddWaitlistForm>;
