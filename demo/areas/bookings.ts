/*
 * Lets customers book one or several services, confirm or cancel a visit, and sync their list of
 * visits. A visit is the set of bookings in world.bookings that share a groupId, so confirm,
 * cancel and sync each gather it anew. Both booking routes run through once, so that a repeated
 * request doesn't book twice; confirm and cancel go through visitToCome, which checks whose visit
 * it is and whether it is over. The translated world serves only to word the answers.
 */
import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { book, cancel, settle } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { trackChanges } from '../changes';
import { companyWith, employeeName, serviceName } from '../companies';
import { Time } from '../fields';
import { addFirstVisits } from '../first-visits';
import { languageOf, worldIn } from '../reader';
import type { Booking } from '../records';
import type { World } from '../world';

declare module '../world' {
  interface World {
    bookings: Booking[];
  }
}

const companyId = z.string();
const date = z.iso.date();
const service = z.object({ serviceId: z.string(), employeeId: z.string().nullable() });
const OneService = service.extend({ companyId, date, time: Time });
const SeveralServices = z.object({
  companyId,
  date,
  items: z.array(service.extend({ startTime: Time })).min(2),
});
const SyncBody = z.object({ knownIds: z.array(z.string()), since: z.string().nullable() });

/** As the app numbers them. */
const STATUSES: Booking['status'][] = ['pending', 'confirmed', 'cancelled', 'completed', 'noShow'];

/** A customer's visits. */
export const addBookings: Area = (api, world, sessions) => {
  // Other areas read this list too, so it has to exist before a request comes in, and it is set
  // before addFirstVisits gets the world.
  world.bookings = [];
  addFirstVisits(world);

  const changesOf = trackChanges(world.now);
  const answers = new Map<string, unknown>();

  /** A key that comes again is answered as before: the app didn't hear the first answer. */
  function once<Answer>(request: FastifyRequest, act: (personId: string) => Answer): Answer {
    const { id } = sessions.consumer(request);
    // The customer's id is part of the key, so two customers who send the same one don't get each
    // other's answers. A missing header fails the parse before anything is booked.
    const key = `${id}/${z.string().parse(request.headers['idempotency-key'])}`;
    // When act throws, nothing is stored and the same key may try again. act runs without a pause
    // between the check and the set, so two equal requests at once can't both book.
    if (!answers.has(key)) answers.set(key, act(id));
    return answers.get(key) as Answer;
  }

  api.post('/api/bookings', async (request) =>
    once(request, (personId) => {
      const { companyId, date, time, ...wish } = OneService.parse(request.body);
      const company = companyWith(companyId, world);
      // One service is a visit with a single item, so both routes share book.
      const [booking] = book(world, company, personId, date, [{ ...wish, startTime: time }]);
      return booking && toReceipt(booking, worldIn(languageOf(request), world));
    }),
  );

  api.post('/api/bookings/multi-service', async (request) =>
    once(request, (personId) => {
      const { companyId, date, items } = SeveralServices.parse(request.body);
      const visit = book(world, companyWith(companyId, world), personId, date, items);
      return {
        bookingGroupId: visit[0]?.groupId,
        bookings: visit.map((booking) => toReceipt(booking, worldIn(languageOf(request), world))),
      };
    }),
  );

  /** The visit that the address names, of the one who asks, unless it is over. */
  function visitToCome(request: FastifyRequest<{ Params: { id: string } }>): Booking[] {
    const { id } = sessions.consumer(request);
    // The address holds a groupId, not the id of one booking. Somebody else's visit gives the same
    // 404 as an unknown one.
    const visit = world.bookings.filter(
      ({ groupId, personId }) => groupId === request.params.id && personId === id,
    );
    if (visit.length === 0) throw new ApiError(404, 'BOOKING_NOT_FOUND');
    // A visit is over once its last service has begun: with services at 10:00 and 11:00 it can
    // still be changed at 10:30.
    const isOver = visit.every(({ date, startTime }) => Date.parse(`${date}T${startTime}`) < Date.now());
    if (isOver) throw new ApiError(409, 'VISIT_PAST');
    return visit;
  }

  api.post<{ Params: { id: string } }>('/api/bookings/:id/confirm', async (request, reply) => {
    const visit = visitToCome(request);
    // All or nothing: one booking that isn't pending, or isn't open for confirmation yet, holds
    // back the whole visit.
    if (visit.some(({ status }) => status !== 'pending')) throw new ApiError(409, 'NOT_PENDING');
    if (visit.some(({ confirmationOpensAt }) => Date.parse(confirmationOpensAt) > Date.now())) {
      throw new ApiError(409, 'CONFIRMATION_NOT_OPEN');
    }
    for (const booking of visit) booking.status = 'confirmed';
    settle(world, { bookingGroupId: request.params.id }, 'confirmed');
    return reply.code(204).send();
  });

  api.post<{ Params: { id: string } }>('/api/bookings/:id/cancel', async (request, reply) => {
    const visit = visitToCome(request);
    if (visit.some(({ status }) => status !== 'pending' && status !== 'confirmed')) {
      throw new ApiError(409, 'NOT_CANCELLABLE');
    }
    cancel(world, companyWith(visit[0]!.companyId, world), visit);
    return reply.code(204).send();
  });

  api.post('/api/bookings/mine/sync', async (request) => {
    const { id } = sessions.consumer(request);
    const own = world.bookings.filter(({ personId }) => personId === id);
    const describe = (groupId: string, words: World) =>
      describeVisit(
        own.filter((booking) => booking.groupId === groupId),
        words,
      );
    // Described in the untranslated world for comparison only; the answer describes the changed
    // ones again. The Set makes one visit of several bookings with the same groupId.
    const visits = [...new Set(own.map(({ groupId }) => groupId))].map((groupId) => describe(groupId, world));
    const { changed, removedIds } = changesOf(
      id,
      visits,
      ({ bookingGroupId }) => bookingGroupId,
      SyncBody.parse(request.body),
    );
    // Another language is no change.
    const told = worldIn(languageOf(request), world);
    return {
      changed: changed.map(({ bookingGroupId }) => describe(bookingGroupId, told)),
      removedIds,
      syncedAt: world.now(),
    };
  });
};

function toReceipt({ companyId, serviceId, employeeId, startTime, price }: Booking, world: World) {
  const company = companyWith(companyId, world);
  return {
    serviceName: serviceName(company, serviceId),
    employeeName: employeeName(company, employeeId),
    startTime: `${startTime}:00`,
    price,
  };
}

function describeVisit(bookings: Booking[], world: World) {
  // Sorts the array it is given in place, so it must get a copy; the filter in the sync's describe
  // makes one. At least one booking has to be in it. Times such as 09:30 sort correctly as text.
  const [first] = bookings.sort((a, b) => a.startTime.localeCompare(b.startTime)) as [Booking];
  const company = companyWith(first.companyId, world);
  // The visit's status is that of its earliest booking, sent as its index in STATUSES: cancelled
  // is 2. Reordering that list changes what the app reads.
  return {
    bookingGroupId: first.groupId,
    companyId: company.id,
    companySlug: company.slug,
    companyName: company.name,
    companyProfilePhotoBlobId: company.photoBlobId,
    companyContactWhatsApp: company.whatsApp,
    date: first.date,
    firstStartTime: `${first.startTime}:00`,
    procedures: bookings.map(({ serviceId, employeeId, status }) => ({
      serviceName: serviceName(company, serviceId),
      employeeName: employeeName(company, employeeId),
      serviceId,
      employeeId,
      completed: status === 'completed',
      serviceImageBlobId: company.services.find(({ id }) => id === serviceId)?.photoBlobId,
    })),
    status: STATUSES.indexOf(first.status),
    confirmationOpensAt: first.confirmationOpensAt,
  };
}
