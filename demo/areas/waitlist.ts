import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { book, offerTime, settle } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { companyWith, employeeName, serviceName } from '../companies';
import type { Company, WaitlistEntry } from '../records';
import { offersFor, openDay } from '../schedule';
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
  fromTime: z.iso.time({ precision: 0 }),
  toTime: z.iso.time({ precision: 0 }),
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

  function remove(entry: WaitlistEntry): void {
    waitlist.splice(waitlist.indexOf(entry), 1);
  }

  api.get(PATH, async (request) => {
    const { id } = sessions.consumer(request);
    return waitlist.filter(({ personId }) => personId === id).map((entry) => describeEntry(entry, world));
  });

  api.post(PATH, async (request) => {
    const { id: personId } = sessions.consumer(request);
    const wanted = JoinBody.parse(request.body);
    if (offersFor(companyWith(wanted.companyId, world), wanted).length === 0) {
      throw new ApiError(409, 'EMPLOYEE_SERVICE_MISMATCH');
    }
    if (Date.parse(`${wanted.date}T${wanted.fromTime}`) <= Date.now()) {
      throw new ApiError(409, 'RANGE_NOT_FUTURE');
    }
    const known = waitlist.find(
      (entry) =>
        entry.personId === personId &&
        Object.entries(wanted).every(([field, value]) => entry[field as keyof typeof wanted] === value),
    );
    if (known) return { id: known.id, alreadyJoined: true };
    const entry = { ...wanted, id: randomUUID(), personId, offer: null };
    waitlist.push(entry);
    return { id: entry.id, alreadyJoined: false };
  });

  api.post(`${PATH}/:id/leave`, async (request: EntryRequest, reply) => {
    const entry = entryOf(request);
    if (entry) {
      settle(world, { waitlistEntryId: entry.id }, 'expired');
      remove(entry);
    }
    return reply.code(204).send();
  });

  api.post(`${PATH}/:id/decline`, async (request: EntryRequest, reply) => {
    const entry = entryOf(request);
    if (entry) {
      settle(world, { waitlistEntryId: entry.id }, 'cancelled');
      entry.offer = null;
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
      book(world, company, entry.personId, entry.date, [entry.offer]);
    } catch {
      settle(world, { waitlistEntryId: entry.id }, 'expired');
      return offerTime(world, company, entry) ? 'taken-with-alternate' : 'taken';
    }
    settle(world, { waitlistEntryId: entry.id }, 'confirmed');
    remove(entry);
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
    date,
    fromTime: '14:00:00',
    toTime: '19:00:00',
    offer: null,
  };
}

function describeEntry({ personId: _, offer, date, ...entry }: WaitlistEntry, world: World) {
  const company = companyWith(entry.companyId, world);
  return {
    ...entry,
    companyName: company.name,
    companySlug: company.slug,
    companyProfilePhotoBlobId: company.photoBlobId,
    serviceName: serviceName(company, entry.serviceId),
    employeeName: employeeName(company, entry.employeeId),
    fromDate: date,
    toDate: date,
    status: offer ? 'offered' : 'waiting',
    offer: offer && {
      employeeId: offer.employeeId,
      employeeName: employeeName(company, offer.employeeId),
      date,
      startTime: `${offer.startTime}:00`,
    },
  };
}
