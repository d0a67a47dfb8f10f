/*
 * Works out which starts an artist has free on a day and sends the chosen one as an offer to
 * somebody who waits. Only date, artist and start are held as state. Bookings, closed hours,
 * offers pending for others and the part of today that is over are put into one list of busy
 * ranges, from which both the bar and the check of the chosen start are made. As this happens on
 * each render, a start can become blocked after it was chosen.
 */
import { useState } from 'react';

import { useStaffWaitlist } from '#/features/staff/clients/data/use-staff-waitlist';
import { useTellWhoClosed } from '#/features/staff/clients/data/use-tell-who-closed';
import { useOfferSlot } from '#/features/staff/clients/data/use-waitlist-writes';
import { useCompanyClock } from '#/modules/accounts';
import {
  type AgendaAccess,
  buildDayTimeline,
  busyRanges,
  closedRanges,
  startConflicts,
  timeBar,
} from '#/modules/agenda';
import { initialOfferArtist, type ServiceArtist, type StaffWaitlistEntry } from '#/modules/clients';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { monthOf } from '#/ui/format/calendar';
import { toMinutes, toTime } from '#/ui/format/times';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

/** A free time of an artist, as it is being chosen for somebody who waits. */
export function useOfferForm(
  access: AgendaAccess,
  entry: StaffWaitlistEntry,
  artists: readonly ServiceArtist[],
) {
  const { owner } = access;
  const { today, nowMinutes } = useCompanyClock();
  const [chosenDate, setDate] = useState(entry.fromDate);
  const [chosenArtist, setArtist] = useState<string | null>(null);
  const [start, setStart] = useState<number | null>(null);
  const offer = useOfferSlot(owner);
  const oneAtATime = useOneAtATime();
  const tellWhoClosed = useTellWhoClosed();

  const date = chosenDate > today ? chosenDate : today;
  // Until somebody picks an artist, the proposed one follows the entry and the list of artists.
  const employeeId = chosenArtist ?? initialOfferArtist(entry, artists);
  const artist = artists.find(({ id }) => id === employeeId) ?? null;
  // 0 only fills in while no artist is found; there is no bar then, and canOffer is false.
  const duration = artist?.durationMinutes ?? 0;

  const day = useAgendaDay(owner, date, today);
  const context = useAgendaContext(access, monthOf(date), today);
  const isError = day.isError || context.isError;
  const waitlist = useStaffWaitlist(owner);
  const bookings = day.data ?? [];
  const timeline = buildDayTimeline({
    date,
    bookings,
    context: context.data,
    visible: null,
    ownEmployeeId: null,
    knownArtists: [],
  });
  // An offer takes up time only while it is pending, and only for this artist on this day. The
  // entry's own offers don't count, so the same person can be offered a time that overlaps an
  // earlier one.
  const offeredToOthers = (waitlist.data ?? [])
    .filter(({ id }) => id !== entry.id)
    .flatMap(({ offers }) => offers)
    .filter((made) => made.outcome === 'pending' && made.date === date && made.employeeId === employeeId)
    .map(({ startTime, endTime }) => ({ start: toMinutes(startTime), end: toMinutes(endTime) }));
  const busy = artist
    ? [
        ...busyRanges(artist.id, bookings, timeline),
        ...closedRanges(date, artist.id, context.data),
        ...offeredToOthers,
      ]
    : [];
  // At 10:01 this covers minutes 0 to 601 and blocks a start at 10:00; at 10:00 sharp it ends at
  // 600 and that start is still free.
  if (date === today) busy.push({ start: 0, end: nowMinutes });
  const bar = artist && timeBar(timeline.axis, duration, busy);
  // The start isn't cleared when it becomes blocked: it stays on view, and canOffer turns false.
  const blocked = start !== null && startConflicts(start, duration, bar, busy);

  return {
    today,
    date,
    // A start was picked against one day's busy times, so it doesn't carry over to another.
    setDate(chosen: string) {
      setDate(chosen);
      setStart(null);
    },
    employeeId,
    setEmployeeId(id: string) {
      // Compared with the artist in effect, so tapping the one already proposed keeps the start.
      if (id !== employeeId) setStart(null);
      setArtist(id);
    },
    artist,
    /** What the artist has that day isn't known yet, or can't be read: any time would look free. */
    isPending: day.isPending || context.isPending,
    isError,
    // Reads both again, since isError doesn't tell which of the two failed.
    refetch: () => Promise.all([day.refetch(), context.refetch()]),
    bar,
    start,
    setStart,
    /** The chosen start can't be offered. */
    blocked,
    duration,
    canOffer: artist !== null && start !== null && !blocked && !isError && !offer.isPending,
    isSending: offer.isPending,
    error: offer.error,
    /** A form that was closed meanwhile hears nothing of a success. */
    send: (onSent: () => void) =>
      oneAtATime(async () => {
        // Also narrows both for the slot below. A blocked start isn't caught here; canOffer tells
        // the caller of it.
        if (!artist || start === null) return;
        const slot = { employeeId: artist.id, date, startTime: toTime(start) };
        await offer
          .mutateAsync({ entryId: entry.id, offer: slot }, { onSuccess: onSent })
          .catch(tellWhoClosed(entry.clientName));
      }),
  };
}
