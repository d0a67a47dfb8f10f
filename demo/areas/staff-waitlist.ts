import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { CLIENTS_COLLECTIONS } from '../../src/modules/clients/records/clients-collections';
import { offerFreedTimes, offerPlace, settle } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { clientsOf, isBlocked } from '../clients';
import { Time } from '../fields';
import { PageQuery } from '../page-query';
import type { EndedWait, WaitlistEntry } from '../records';
import { bookingsOn, doOverlap, hoursAgo, inDays, minutesOf, offersFor } from '../schedule';
import { demand, readableEmployees } from '../staff-rights';
import { endOffer, endWait } from '../waits';
import { obstacleTo } from '../workday';

declare module '../world' {
  interface World {
    endedWaits: EndedWait[];
  }
}

const PATH = '/api/admin/waitlist';

const NewEntry = z.object({
  clientId: z.string(),
  serviceId: z.string(),
  employeeId: z.string().nullable(),
  fromDate: z.iso.date(),
  fromTime: Time,
  toDate: z.iso.date(),
  toTime: Time,
});
const Offer = z.object({ employeeId: z.string(), date: z.iso.date(), startTime: Time });

type EntryRequest = FastifyRequest<{ Params: { id: string } }>;

/** What the staff do for those who wait. */
export const addStaffWaitlist: Area = (api, world, sessions) => {
  world.endedWaits = [firstWait('ana', 'left', 26), firstWait('estudio-norte-6', 'expired', 48)];

  function entryOf(request: EntryRequest): WaitlistEntry | undefined {
    const { company } = sessions.staff(request);
    return world.waitlist.find(({ id, companyId }) => id === request.params.id && companyId === company.id);
  }

  api.get(PATH, async (request) => {
    const { company, member } = sessions.staff(request);
    readableEmployees(member);
    return world.journal.page(company, CLIENTS_COLLECTIONS.waitlist, PageQuery.parse(request.query));
  });

  api.post(PATH, async (request) => {
    const { company, member } = sessions.staff(request);
    const { clientId: personId, ...wanted } = NewEntry.parse(request.body);
    demand(member, 'bookings.create', wanted.employeeId);
    if (!clientsOf(company, world).some(({ clientId }) => clientId === personId)) {
      throw new ApiError(404, 'CLIENT_NOT_FOUND');
    }
    if (offersFor(company, wanted).length === 0) throw new ApiError(409, 'EMPLOYEE_SERVICE_MISMATCH');
    if (Date.parse(`${wanted.fromDate}T${wanted.fromTime}`) <= Date.now()) {
      throw new ApiError(409, 'RANGE_NOT_FUTURE');
    }
    const id = randomUUID();
    const entry = { ...wanted, id, personId, companyId: company.id, createdAt: world.now() };
    world.waitlist.push({ ...entry, offer: null, offers: [] });
    return { id };
  });

  api.post(`${PATH}/:id/cancel`, async (request: EntryRequest, reply) => {
    const { company, member } = sessions.staff(request);
    const entry = entryOf(request);
    if (!entry) throw new ApiError(404, 'WAITLIST_ENTRY_NOT_FOUND');
    demand(member, 'bookings.create', entry.employeeId);
    const { offer } = entry;
    settle(world, { waitlistEntryId: entry.id }, 'expired');
    endOffer(world, entry, 'lost');
    endWait(world, entry, 'removed');
    if (offer) offerFreedTimes(world, company, [offer]);
    return reply.code(204).send();
  });

  api.post(`${PATH}/:id/offer`, async (request: EntryRequest) => {
    const { company, member } = sessions.staff(request);
    const { date, startTime, employeeId } = Offer.parse(request.body);
    demand(member, 'bookings.create', employeeId);
    const entry = entryOf(request);
    if (!entry || entry.offer) throw new ApiError(409, 'WAITLIST_NOT_WAITING');
    if (isBlocked(world, entry) || !world.people.some(({ id }) => id === entry.personId)) {
      throw new ApiError(409, 'CLIENT_UNREACHABLE');
    }
    const [terms] = offersFor(company, { serviceId: entry.serviceId, employeeId });
    if (!terms) throw new ApiError(409, 'EMPLOYEE_SERVICE_MISMATCH');
    const place = { ...terms, startTime, date };
    if (obstacleTo(company, { employeeId, date }, minutesOf(place))) {
      throw new ApiError(409, 'NO_BUSINESS_HOURS');
    }
    const isInTheWay = (other: typeof place) =>
      other.employeeId === employeeId && other.date === date && doOverlap(other, place);
    const isPast = Date.parse(`${date}T${startTime}`) <= Date.now();
    if (isPast || bookingsOn(world, company, date).some(isInTheWay)) throw new ApiError(409, 'SLOT_TAKEN');
    const isOffered = world.waitlist.some(
      ({ companyId, offer }) => companyId === company.id && offer && isInTheWay(offer),
    );
    if (isOffered) throw new ApiError(409, 'OFFER_OPEN');
    return { offerId: offerPlace(world, entry, place).id };
  });
};

/** Of somebody who waited for a haircut at Estudio Norte for a day. */
function firstWait(personId: string, state: EndedWait['state'], daysAgo: number): EndedWait {
  const date = inDays(-daysAgo);
  return {
    id: `${personId}-${date}`,
    personId,
    companyId: 'estudio-norte',
    serviceId: 'corte',
    employeeId: null,
    fromDate: date,
    fromTime: '09:00',
    toDate: date,
    toTime: '19:00',
    offer: null,
    offers: [],
    state,
    createdAt: hoursAgo(24 * (daysAgo + 2)),
    endedAt: hoursAgo(24 * daysAgo),
  };
}
