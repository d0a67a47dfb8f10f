import { useState } from 'react';

import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import {
  useCancelCharge,
  useChargeVisit,
  useCompleteBookings,
} from '#/features/staff/cash/data/use-charge-writes';
import { useRegisterDay } from '#/features/staff/cash/data/use-register-day';
import { useTellWhoLeft } from '#/features/staff/cash/data/use-tell-who-left';
import { bookingsToComplete, type ChargeRequest, type ChargeRow, type NotCompleted } from '#/modules/cash';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { type ChargeAttempt, isBooked } from './charge-attempt';
import { chargedBookings, type Visit } from './charged-bookings';

export interface VisitCharge extends Visit {
  /** Meanwhile the visit stays as it is shown. */
  writing: 'charge' | 'cancellation' | null;
  /** Why the last charge was not booked. */
  failure: unknown;
  /** For whoever has gone on from there. While the charge may be booked all the same, that stays told. */
  hideRefusal: () => void;
  /** Once a charge is booked: what could not be marked as completed. */
  notCompleted: readonly ChargeRow[] | null;
  /** The person may not mark any of that as completed. */
  isLeftToOthers: boolean;
  charge: (request: ChargeRequest, key: string) => Promise<void>;
  cancel: (today: string, key: string) => Promise<void>;
  cancelFailure: unknown;
  isCompleting: boolean;
  complete: () => Promise<void>;
}

/** What is done with a visit's charge, and what became of it. The client gets only the messages that are chosen. */
export function useVisitCharge(
  companyId: string,
  told: Visit,
  messageIds: readonly string[] = [],
): VisitCharge {
  const { group, bookings, status } = told;
  const chargeVisit = useChargeVisit(companyId);
  const completeBookings = useCompleteBookings(companyId);
  const cancelCharge = useCancelCharge(companyId);
  const oneAtATime = useOneAtATime();
  const tellWhoLeft = useTellWhoLeft();
  // The last one comes first, before the one that the ledger was known to hold when it was sent.
  const [attempts, setAttempts] = useState<readonly ChargeAttempt[]>([]);
  const [cancelFailure, setCancelFailure] = useState<{ error: unknown; today: string } | null>(null);
  // The agenda may tell of it much later, and completed again, a booking would send its messages again. Of one that
  // was completed before it was charged, it never tells the new price.
  const [finalPrices, setFinalPrices] = useState<ReadonlyMap<string, number>>(new Map());
  const [refusedIds, setRefusedIds] = useState<readonly string[]>([]);
  const [hidden, setHidden] = useState<ChargeAttempt | null>(null);
  const [held, setHeld] = useState<{ visit: Visit; writing: VisitCharge['writing'] } | null>(null);

  const [lastAttempt] = attempts;
  const isRefused = !held && lastAttempt?.error && !lastAttempt.mayBeBooked && lastAttempt !== hidden;
  const refused = isRefused ? lastAttempt : null;
  const canChargeAgain = useIsOpenAgain(companyId, refused?.error, refused?.cashDay);
  if (canChargeAgain) setHidden(refused);
  const canCancelAgain = useIsOpenAgain(companyId, cancelFailure?.error, cancelFailure?.today);
  if (canCancelAgain) setCancelFailure(null);
  const booked = attempts.find((attempt) => isBooked(attempt, held?.visit.status ?? status));
  const bookedRows = booked?.rows ?? [];
  const latest = { ...told, bookings: chargedBookings(told, bookedRows, finalPrices) };
  const visit = held?.visit ?? latest;
  const openIds = bookingsToComplete(visit.bookings).map(({ id }) => id);
  const openRows = bookedRows
    .filter((row) => openIds.includes(row.bookingId))
    .map((row) => ({ ...row, alreadyCharged: true }));
  // After another try that failed, an earlier success isn't told any more.
  const isLastBooked = booked !== undefined && booked === lastAttempt;
  const notCompleted = isLastBooked || openRows.length > 0 ? openRows : null;

  const noteCompleted = (rows: readonly ChargeRow[], failed: readonly NotCompleted[]) => {
    const completed = rows.filter((row) => !failed.some(({ bookingId }) => bookingId === row.bookingId));
    const prices = completed.map(({ bookingId, chargedAmount }) => [bookingId, chargedAmount] as const);
    setFinalPrices((known) => new Map([...known, ...prices]));
    setRefusedIds(failed.filter(({ isRefused }) => isRefused).map(({ bookingId }) => bookingId));
  };
  const withChosenMessages = (rows: readonly ChargeRow[]) =>
    rows.map((row) => ({ ...row, messageIds: row.messageIds?.filter((id) => messageIds.includes(id)) }));
  const write = (writing: VisitCharge['writing'], work: () => Promise<void>) =>
    oneAtATime(async () => {
      setHeld({ visit, writing });
      setCancelFailure(null);
      await work();
      setHeld(null);
    });

  return {
    ...visit,
    writing: held?.writing ?? null,
    failure: held || isLastBooked || lastAttempt === hidden ? null : lastAttempt?.error,
    hideRefusal: () => {
      if (refused) setHidden(refused);
    },
    notCompleted,
    isLeftToOthers: openRows.every(({ bookingId }) => refusedIds.includes(bookingId)),
    charge: (request, key) =>
      write('charge', async () => {
        const { payments } = request;
        // What is still to be completed keeps the note that was typed for it. It also keeps its messages: once another
        // booking that had one is completed, the client has it.
        const rows = request.rows.map(
          (row) => openRows.find(({ bookingId }) => bookingId === row.bookingId) ?? row,
        );
        const totalPaid = payments.reduce((sum, { amount }) => sum + (amount ?? 0), status.totalPaid);
        const attempt = { key, rows, cashDay: request.date, totalPaid, error: null, mayBeBooked: true };
        try {
          const sent = { ...request, rows: withChosenMessages(rows) };
          const charged = await chargeVisit.mutateAsync({ request: sent, status, key });
          noteCompleted(rows, charged.notCompleted);
          setAttempts([attempt]);
          if (charged.notCompleted.length > 0) {
            tellWhoLeft('quorvane.cash.charge.not-completed', request.clientName);
          }
        } catch (error) {
          // What was sent before under the same key may be booked, whatever became of this try.
          const isInDoubt = lastAttempt?.key === key && lastAttempt.mayBeBooked;
          const mayBeBooked = isInDoubt || error instanceof UnknownOutcomeError;
          const failed = { ...(isInDoubt ? lastAttempt : attempt), error, mayBeBooked };
          setAttempts(booked ? [failed, booked] : [failed]);
          tellWhoLeft(ledgerErrorKey(error), request.clientName);
        }
      }),
    cancel: (today, key) =>
      write('cancellation', async () => {
        try {
          await cancelCharge.mutateAsync({ bookingGroupId: group, today, key });
          setAttempts([]);
          // What the agenda has heard of, it tells from now on.
          const untold = bookings.filter((booking) => booking.status !== 'completed').map(({ id }) => id);
          setFinalPrices((known) => new Map([...known].filter(([id]) => untold.includes(id))));
        } catch (error) {
          setCancelFailure({ error, today });
          tellWhoLeft(ledgerErrorKey(error), bookings[0]?.clientName);
        }
      }),
    cancelFailure: cancelFailure?.error,
    isCompleting: completeBookings.isPending,
    complete: () =>
      oneAtATime(async () => {
        noteCompleted(openRows, await completeBookings.mutateAsync(withChosenMessages(openRows)));
      }),
  };
}

/** Whether the register's day (YYYY-MM-DD) was opened after a write was refused because it was closed. */
function useIsOpenAgain(companyId: string, refusal: unknown, day = ''): boolean {
  const code = refusal instanceof HttpError ? refusal.code : null;
  const isForClosedDay = code === 'CASH_REGISTER_DAY_CLOSED' || code === 'CASH_REGISTER_CLOSED';
  const register = useRegisterDay(companyId, isForClosedDay ? day : '', null).data?.day;
  const isOpen = register !== undefined && register.isOpen && !register.isClosed;
  // Open again at once, it would hide why nothing is booked before anybody reads that.
  const [seenClosedFor, setSeenClosedFor] = useState<unknown>(null);
  if (register && !isOpen && seenClosedFor !== refusal) setSeenClosedFor(refusal);
  return isOpen && seenClosedFor === refusal;
}
