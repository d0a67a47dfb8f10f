import type { z } from 'zod';

import type { WaitlistEntryDtoSchema } from '../src/modules/clients/records/waitlist-schemas';
import { toTime } from '../src/ui/format/times';

import { clientWith } from './clients';
import { companyWith, employeeName, serviceName } from './companies';
import type { EndedWait, TimeOffer, WaitlistEntry } from './records';
import { minutesOf } from './schedule';
import type { World } from './world';

type WaitRow = z.input<typeof WaitlistEntryDtoSchema>;

/** As the staff's app numbers them. */
const STATES = ['waiting', 'offered', 'took', 'left', 'removed', 'expired'] as const;
const OUTCOMES = ['pending', 'took', 'declined', 'lost', 'left'] as const;

/** What became of the time that somebody was offered. */
export function endOffer(world: World, entry: WaitlistEntry, outcome: TimeOffer['outcome']): void {
  if (entry.offer) Object.assign(entry.offer, { outcome, respondedAt: world.now() });
  entry.offer = null;
}

/** The staff still see how it ended. */
export function endWait(world: World, entry: WaitlistEntry, state: EndedWait['state']): void {
  world.waitlist.splice(world.waitlist.indexOf(entry), 1);
  world.endedWaits.push({ ...entry, state, endedAt: world.now() });
}

/** Somebody who waits, or has waited, as the staff see it. */
export function toWaitRow(entry: WaitlistEntry | EndedWait, world: World): WaitRow {
  const { id, personId: clientId, companyId, serviceId, employeeId, offer, offers, createdAt } = entry;
  const company = companyWith(companyId, world);
  const nameOf = (artistId: string | null) => employeeName(company, artistId) ?? null;
  const state = 'state' in entry ? entry.state : offer ? 'offered' : 'waiting';
  const changes = offers.flatMap(({ notifiedAt, respondedAt }) => respondedAt ?? notifiedAt);
  if ('endedAt' in entry) changes.push(entry.endedAt);
  return {
    id,
    clientId,
    serviceId,
    employeeId,
    createdAt,
    fromDate: entry.fromDate,
    fromTime: entry.fromTime,
    toDate: entry.toDate,
    toTime: entry.toTime,
    clientName: clientWith(clientId, companyId, world)?.name ?? '',
    serviceName: serviceName(company, serviceId) ?? '',
    employeeName: nameOf(employeeId),
    status: STATES.indexOf(state) as WaitRow['status'],
    offeredDate: offer?.date ?? null,
    offeredStartTime: offer?.startTime ?? null,
    offeredEmployeeName: offer && nameOf(offer.employeeId),
    updatedAt: [createdAt, ...changes].sort().at(-1)!,
    offers: offers.map((made) => ({
      offerId: made.id,
      employeeId: made.employeeId,
      employeeName: nameOf(made.employeeId),
      date: made.date,
      startTime: made.startTime,
      endTime: toTime(minutesOf(made).end),
      status: OUTCOMES.indexOf(made.outcome) as WaitRow['offers'][number]['status'],
      notifiedAt: made.notifiedAt,
      respondedAt: made.respondedAt,
    })),
  };
}
