import { useState } from 'react';

import { changesBetween } from '#/core/changes-between';
import type { TranslationKey } from '#/core/texts/translation-key';
import { useActingCompanySession } from '#/modules/accounts';
import {
  type AgendaAccess,
  artistServices,
  bookableEmployees,
  type BookingStart,
  buildDayTimeline,
  busyRanges,
  type CreatedBooking,
  durationFor,
  hasEmployee,
  moveTargets,
  preselectedEmployee,
  ScheduleConflictError,
  ServiceNotOfferedError,
  startConflicts,
  timeBar,
} from '#/modules/agenda';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { useCreateBooking, useUpdateBooking } from '#/queries/agenda/use-save-booking';
import { useVisitDates } from '#/queries/agenda/use-visit-dates';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { monthOf } from '#/ui/format/calendar';
import { toMinutes, toTime } from '#/ui/format/times';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

import { useBookingDiscounts } from './use-booking-discounts';
import { usePricePreview } from './use-price-preview';

/** What a change of a booking takes together. */
const TOGETHER = [
  ['date', 'startTime'],
  ['serviceId', 'durationMinutes'],
] as const;

/**
 * The choices of the booking form, and what follows from them. It makes a new visit, adds a service to one, goes on
 * with the visit that it has just made, or changes a booking.
 */
export function useNewBooking(access: AgendaAccess, start: BookingStart) {
  const { companyId } = access.owner;
  const { edit } = start;
  const [chosenClient, setClient] = useState<BookingStart['client'] | null>();
  const [chosenArtist, setChosenArtist] = useState<string | null>(null);
  const [chosenService, setServiceId] = useState<string | null>();
  const [chosenTime, setTime] = useState<{ date?: string; startTime: string | null }>();
  const [typedDescription, setDescription] = useState<string>();
  const [visit, setVisit] = useState({ group: start.bookingGroupId ?? null, date: start.date });
  const [created, setCreated] = useState<(CreatedBooking & { wasMoved: boolean }) | null>(null);

  // A visit whose services lie on several days is left as it is: the client gets another one.
  const visitDates = useVisitDates(access.owner, visit);
  const joinedVisit = visitDates.length <= 1 && !edit ? visit.group : null;
  // What joins a visit lies on its day, which others may change meanwhile.
  const visitDay = joinedVisit !== null && visitDates[0] ? { date: visitDates[0] } : null;

  // What nobody has touched here follows the booking, which others may change meanwhile.
  const client = chosenClient === undefined ? (start.client ?? null) : chosenClient;
  const serviceId = chosenService === undefined ? (edit?.serviceId ?? null) : chosenService;
  const { date, startTime = null } = { ...start, ...chosenTime, ...visitDay };
  const formerDescription = edit?.description ?? null;

  const session = useActingCompanySession();
  const { artist } = useAgendaNames(access);
  const catalog = useServiceCatalog(companyId);
  const allowed =
    edit && start.employeeId
      ? moveTargets(session, companyId, start.employeeId)
      : bookableEmployees(session, companyId);
  const artists = (catalog.data?.employees ?? [])
    .filter(({ id }) => hasEmployee(allowed, id))
    .map(({ id }) => artist(id));
  const employeeId = preselectedEmployee(
    chosenArtist ?? start.employeeId ?? null,
    artists.map(({ id }) => id),
  );
  const services = artistServices(catalog.data, employeeId);
  const service = services.find((offered) => offered.serviceId === serviceId);
  const durationMinutes = service ? durationFor(service, edit) : 0;

  const creation = useCreateBooking(access);
  const update = useUpdateBooking(companyId);
  const isSaving = creation.isPending || update.isPending;

  const { data, isSyncFailed } = useAgendaDay(access.owner, date);
  const bookings = data ?? [];
  const { data: context, ...contextRead } = useAgendaContext(access, monthOf(date));
  const day = { date, bookings, context, visible: null, ownEmployeeId: null, knownArtists: [] };
  const timeline = buildDayTimeline(day);
  const others = bookings.filter(({ id }) => id !== edit?.bookingId);
  const busy = employeeId ? busyRanges(employeeId, others, timeline) : [];
  const bar = service ? timeBar(timeline.axis, durationMinutes, busy) : null;
  const startMinutes = startTime === null ? null : toMinutes(startTime);
  // What is being saved shows up in the agenda before its answer comes.
  const startBlocked =
    !isSaving &&
    service !== undefined &&
    startMinutes !== null &&
    startConflicts(startMinutes, durationMinutes, bar, busy);

  const price = usePricePreview(companyId, { serviceId, employeeId, date, startTime }, !edit);
  const isPriced = Boolean(edit) || (price.isSuccess && !price.isFetching);

  const categoryId = catalog.data?.services.find(({ id }) => id === serviceId)?.categoryId;
  const place = service && startTime ? { serviceId: service.serviceId, categoryId, date, startTime } : null;
  const discounts = useBookingDiscounts(companyId, start, place);

  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const chosen = client && employeeId && service && startTime && !startBlocked && isPriced;

  const save = async () => {
    if (!chosen) return;
    const booking = {
      employeeId,
      serviceId: service.serviceId,
      date,
      startTime,
      durationMinutes,
      description: typedDescription === undefined ? formerDescription : typedDescription.trim() || null,
    };
    try {
      if (edit) {
        const change = changesBetween({ ...start, ...edit }, booking, TOGETHER);
        await update.mutateAsync({ id: edit.bookingId, change, ticked: discounts.ticked });
        leave();
        return;
      }
      const promotionRuleIds = price.data?.promotions.flatMap(({ ruleId }) => ruleId ?? []) ?? [];
      const made = await creation.mutateAsync({
        booking: { ...booking, clientId: client.id, promotionRuleIds },
        bookingGroupId: joinedVisit,
      });
      if (made) setCreated({ ...made, wasMoved: made.date !== date });
    } catch (error) {
      if (error instanceof ScheduleConflictError) setTime({ ...chosenTime, startTime: null });
      showAgendaFailure(error, reasonOf(error));
    }
  };

  return {
    client,
    setClient,
    canChangeClient: visit.group === null,
    /** Who is there, and what they do. */
    catalog,
    artists,
    employeeId,
    chooseEmployee(id: string) {
      if (id === employeeId) return;
      setChosenArtist(id);
      setServiceId(null);
    },
    services,
    serviceId,
    chooseService: setServiceId,
    date,
    chooseDate: (chosen: string) => setTime({ date: chosen, startTime: null }),
    /** What the day holds may be old, or missing. */
    isOffline: isSyncFailed || contextRead.isSyncFailed,
    bar,
    startMinutes,
    startBlocked,
    chooseTime: (minute: number) => setTime({ date, startTime: toTime(minute) }),
    durationMinutes,
    price,
    discounts,
    description: typedDescription ?? formerDescription ?? '',
    setDescription,
    isEditing: edit !== undefined,
    /** A service is added to a visit. */
    isChaining: joinedVisit !== null,
    isReady: Boolean(chosen) && !isSaving,
    isSaving,
    save: () => oneAtATime(save),
    created,
    /** Goes on with the visit, right after what was booked. */
    addAnother() {
      if (!created) return;
      setVisit({ group: created.bookingGroupId, date: created.date });
      setServiceId(null);
      setDescription('');
      setTime({ date: created.date, startTime: created.endTime });
      setCreated(null);
    },
  };
}

export type NewBookingForm = ReturnType<typeof useNewBooking>;

function reasonOf(error: unknown): TranslationKey | undefined {
  if (error instanceof ServiceNotOfferedError) return 'quorvane.agenda.move.service-not-offered';
  if (!(error instanceof ScheduleConflictError)) return undefined;
  return error.kind === 'booking'
    ? 'quorvane.agenda.new.conflict-booking'
    : 'quorvane.agenda.new.conflict-absence';
}
