import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { clientWith } from '../clients';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { Time } from '../fields';
import { bookOf, type ChargedService, enter, isInForce, METHOD, reverse, toCents } from '../ledger/book';
import { createKeyedWrites } from '../ledger/keyed-writes';
import { type DebtRow, LEDGER_LISTS, type StatusRow } from '../ledger/lists';
import { movesOfCharge } from '../ledger/moves-of-charge';
import { demandOpenDay } from '../ledger/register';
import { toChargeStatus, visitAccount } from '../ledger/visit-accounts';
import { PageQuery } from '../page-query';
import { demand, demandAny } from '../staff-rights';

const PATH = '/api/transactions/booking-groups';

const amount = z.number().min(0).transform(toCents);
const StatusQuery = z.object({ from: z.iso.date(), to: z.iso.date(), since: z.string().optional() });
const Today = z.object({ date: z.iso.date() });
const ChargedEvent = z.object({
  bookingId: z.string(),
  employeeId: z.string(),
  employeeName: z.string(),
  serviceShortCode: z.string(),
  chargedAmount: amount,
  /** 0: a percentage, 1: an amount. */
  commissionType: z.literal([0, 1]),
  commissionValue: z.number().min(0),
  description: z.string(),
  serviceTime: Time,
  commissionNote: z.string().nullable(),
  registeredValue: amount,
});
const Charge = z.object({
  bookingGroupId: z.string(),
  date: z.iso.date(),
  events: z.array(ChargedEvent).min(1),
  payments: z.array(z.object({ amount, method: z.literal([METHOD.cash, METHOD.card, METHOD.credit]) })),
});

type VisitRequest = FastifyRequest<{ Params: { id: string } }>;

/** What visits cost and what was paid for them. */
export const addCharges: Area = (api, world, sessions) => {
  const once = createKeyedWrites(world, sessions);

  api.get(`${PATH}/charge-status/sync`, async (request) => {
    const { company, member } = sessions.staff(request);
    demandAny(member, /^ledger\./);
    const { from, to, since } = StatusQuery.parse(request.query);
    const { changed, removedIds, syncedAt } = world.journal.page<StatusRow>(
      company,
      LEDGER_LISTS.statuses,
      { since, pageSize: Infinity },
      ({ date }) => date >= from && date <= to,
    );
    return { changed, removedIds, syncedAt };
  });

  api.get(`${PATH}/pending/sync`, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.billing.manage');
    return world.journal.page<DebtRow>(company, LEDGER_LISTS.debts, PageQuery.parse(request.query));
  });

  api.get(`${PATH}/:id/charge-status`, async (request: VisitRequest) => {
    const { company, member } = sessions.staff(request);
    demandAny(member, /^ledger\./);
    return toChargeStatus(visitAccount(bookOf(company, world), request.params.id));
  });

  api.post(`${PATH}/charge`, async (request) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.billing.manage');
      const { bookingGroupId: visitId, date, events, payments } = Charge.parse(request.body);
      const visit = world.bookings.filter(
        ({ groupId, companyId }) => groupId === visitId && companyId === company.id,
      );
      if (events.some(({ bookingId }) => !visit.some(({ id }) => id === bookingId))) {
        throw new ApiError(404, 'BOOKING_NOT_FOUND');
      }
      const { personId: clientId } = visit[0]!;
      const clientName = clientWith(clientId, company.id, world)?.name ?? '';

      const account = visitAccount(book, visitId);
      // The app sends those again that were charged before.
      const services = events
        .filter(({ bookingId }) => !account.services.some((charged) => charged.bookingId === bookingId))
        .map((event) => toService(event, clientName));
      const due = services.reduce((sum, { price }) => sum + price, account.charged - account.paid);
      const paid = payments.reduce((sum, payment) => sum + payment.amount, 0);
      if (paid > due) throw new ApiError(409, 'OVERPAYMENT');
      if (payments.length > 0 && paid < due) throw new ApiError(409, 'INCOMPLETE_PAYMENT');
      const moves = movesOfCharge({ visitId, clientId, clientName, services, payments });
      demandOpenDay(book, company, date, moves);
      const transactionId = account.transactionId ?? undefined;
      enter(book, { date, createdAt: world.now() }, moves, transactionId);
      return toChargeStatus(visitAccount(book, visitId));
    }),
  );

  api.post(`${PATH}/:id/cancel-charge`, async (request: VisitRequest) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.billing.manage');
      const { date } = Today.parse(request.body);
      const entries = book.entries.filter((entry) => entry.visitId === request.params.id && isInForce(entry));
      if (entries.length === 0) throw new ApiError(409, 'NOTHING_TO_CANCEL');
      demandOpenDay(book, company, date, entries);
      reverse(book, { date, createdAt: world.now() }, entries);
    }),
  );
};

function toService(event: z.output<typeof ChargedEvent>, clientName: string): ChargedService {
  const { chargedAmount: price, commissionType, commissionValue } = event;
  return {
    bookingId: event.bookingId,
    employeeId: event.employeeId,
    employeeName: event.employeeName,
    clientName,
    shortCode: event.serviceShortCode,
    description: event.description,
    startTime: event.serviceTime,
    price,
    registeredPrice: event.registeredValue,
    commission: commissionType === 1 ? toCents(commissionValue) : Math.round((price * commissionValue) / 100),
    commissionNote: event.commissionNote,
  };
}
