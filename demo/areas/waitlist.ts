import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { book, offerTime, settle } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { companyWith, employeeName, serviceName } from '../companies';
import { Time } from '../fields';
import { languageOf, worldIn } from '../reader';
import type { Company, WaitlistEntry } from '../records';
import { hoursAgo, offersFor, openDay } from '../schedule';
import { endOffer, endWait } from '../waits';
import type { World } from '../world';

declare module '../world' {
  interface World {
    waitlist: WaitlistEntry[];
  }
}

const PATH = '/api/clients/me/waitlist';

const JoinBody = z.object({
  companyId: z.string(),
  serviceId: z.string(),
  employeeId: z.string().nullable(),
  date: z.iso.date(),
  fromTime: Time,
  toTime: Time,
});

/** In the app's order. */
const OUTCOMES = ['confirmed', 'stale', 'taken-with-alternate', 'taken'] as const;

type EntryRequest = FastifyRequest<{ Params: { id: string } }>;

export const addWaitlist: Area = (api, world, sessions) => {
  const norte = companyWith('estudio-norte', world);
  const waitlist = [anasWait(norte, openDay(norte, 3), 'ines'), anasWait(norte, openDay(norte, 4))];
  world.waitlist = waitlist;
  offerTime(world, norte, waitlist[1]!);

  function entryOf(request: EntryRequest): WaitlistEntry | undefined {
    const { id } = sessions.consumer(request);
    return waitlist.find((entry) => entry.id === request.params.id && entry.personId === id);
  }

  api.get(PATH, async (request) => {
    const { id } = sessions.consumer(request);
    const told = worldIn(languageOf(request), world);
    return waitlist.filter(({ personId }) => personId === id).map((entry) => describeEntry(entry, told));
  });

  api.post(PATH, async (request) => {
    const { id: personId } = sessions.consumer(request);
    const { date, ...others } = JoinBody.parse(request.body);
    const wanted = { ...others, fromDate: date, toDate: date };
    if (offersFor(companyWith(wanted.companyId, world), wanted).length === 0) {
      throw new ApiError(409, 'EMPLOYEE_SERVICE_MISMATCH');
    }
    if (Date.parse(`${date}T${wanted.fromTime}`) <= Date.now()) {
      throw new ApiError(409, 'RANGE_NOT_FUTURE');
    }
    const known = waitlist.find(
      (entry) =>
        entry.personId === personId &&
        Object.entries(wanted).every(([field, value]) => entry[field as keyof typeof wanted] === value),
    );
    if (known) return { id: known.id, alreadyJoined: true };
    const id = randomUUID();
    const entry = { ...wanted, id, personId, createdAt: world.now(), offer: null, offers: [] };
    waitlist.push(entry);
    return { id: entry.id, alreadyJoined: false };
  });

  api.post(`${PATH}/:id/leave`, async (request: EntryRequest, reply) => {
    const entry = entryOf(request);
    if (entry) {
      settle(world, { waitlistEntryId: entry.id }, 'expired');
      endOffer(world, entry, 'left');
      endWait(world, entry, 'left');
    }
    return reply.code(204).send();
  });

  api.post(`${PATH}/:id/decline`, async (request: EntryRequest, reply) => {
    const entry = entryOf(request);
    if (entry) {
      settle(world, { waitlistEntryId: entry.id }, 'cancelled');
      endOffer(world, entry, 'declined');
    }
    return reply.code(204).send();
  });

  api.post(`${PATH}/:id/take`, async (request: EntryRequest) => {
    const entry = entryOf(request);
    return { outcome: OUTCOMES.indexOf(entry ? take(entry) : 'stale') };
  });

  function take(entry: WaitlistEntry): (typeof OUTCOMES)[number] {
    const company = companyWith(entry.companyId, world);
    if (!entry.offer) return 'stale';
    try {
      // What was offered can be had until it begins.
      const withoutNotice = { ...company, toleranceHours: null };
      book(world, withoutNotice, entry.personId, entry.offer.date, [entry.offer]);
    } catch {
      settle(world, { waitlistEntryId: entry.id }, 'expired');
      endOffer(world, entry, 'lost');
      return offerTime(world, company, entry) ? 'taken-with-alternate' : 'taken';
    }
    settle(world, { waitlistEntryId: entry.id }, 'confirmed');
    endOffer(world, entry, 'took');
    endWait(world, entry, 'took');
    return 'confirmed';
  }
};

/** Ana waits for a haircut in the afternoon. */
function anasWait(company: Company, date: string, employeeId: string | null = null): WaitlistEntry {
  return {
    id: `${company.id}-${date}`,
    personId: 'ana',
    companyId: company.id,
    serviceId: 'corte',
    employeeId,
    fromDate: date,
    fromTime: '14:00',
    toDate: date,
    toTime: '19:00',
    createdAt: hoursAgo(30),
    offer: null,
    offers: [],
  };
}

function describeEntry(
  { personId: _, offer, offers: _offers, createdAt: _createdAt, ...entry }: WaitlistEntry,
  world: World,
) {
  const company = companyWith(entry.companyId, world);
  return {
    ...entry,
    companyName: company.name,
    companySlug: company.slug,
    companyProfilePhotoBlobId: company.photoBlobId,
    serviceName: serviceName(company, entry.serviceId),
    employeeName: employeeName(company, entry.employeeId),
    fromTime: `${entry.fromTime}:00`,
    toTime: `${entry.toTime}:00`,
    status: offer ? 'offered' : 'waiting',
    offer: offer && {
      employeeId: offer.employeeId,
      employeeName: employeeName(company, offer.employeeId),
      date: offer.date,
      startTime: `${offer.startTime}:00`,
    },
  };
}
