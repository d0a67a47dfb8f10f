import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { emailOf } from '../identity-tokens';
import type { Person } from '../records';
import type { World } from '../world';

declare module '../world' {
  interface World {
    /** Those that were asked for, by person. */
    deletions: Map<string, { requestedAt: number; notifyClients: boolean }>;
  }
}

const PATH = '/api/clients/me/delete-account';
const DAY_MS = 24 * 60 * 60 * 1000;

const Body = z.object({
  confirmation: z.string(),
  notifyClients: z.boolean(),
  reauth: z.discriminatedUnion('method', [
    z.object({ method: z.literal('email-code'), code: z.string() }),
    z.object({ method: z.literal('google'), idToken: z.string() }),
  ]),
});

export const addAccountDeletion: Area = (api, world, sessions) => {
  world.deletions = new Map([['eva', { requestedAt: Date.now(), notifyClients: false }]]);

  api.get(PATH, async (request) => statusOf(sessions.consumer(request), world));

  api.get(`${PATH}/preview`, async (request) => {
    const person = sessions.consumer(request);
    const companies = companiesOf(person, world);
    return {
      alreadyPending: world.deletions.has(person.id),
      reauthMethods: ['email-code', 'google'],
      companies,
      ownFutureBookings: bookingsToCome(world).filter(({ personId }) => personId === person.id).length,
      askToNotifyClients: companies.some(
        ({ willBeDeleted, futureBookings }) => willBeDeleted && futureBookings > 0,
      ),
    };
  });

  api.post(PATH, async (request) => {
    const person = sessions.consumer(request);
    const { confirmation, reauth, notifyClients } = Body.parse(request.body);
    if (confirmation.toUpperCase() !== 'ELIMINAR') throw new ApiError(400, 'CONFIRMATION_MISMATCH');
    const isTheirs =
      reauth.method === 'google'
        ? (await emailOf('google', reauth.idToken)) === person.email
        : world.codes.accept(person.email, reauth.code);
    if (!isTheirs) throw new ApiError(400, 'TOKEN_INVALID');
    world.deletions.set(person.id, { requestedAt: Date.now(), notifyClients });
    return statusOf(person, world);
  });

  api.delete(PATH, async (request) => {
    const person = sessions.consumer(request);
    world.deletions.delete(person.id);
    return statusOf(person, world);
  });
};

function statusOf(person: Person, world: World) {
  const deletion = world.deletions.get(person.id);
  if (!deletion) return { pending: false, notifyClients: false, companyNames: [] };
  const { requestedAt, notifyClients } = deletion;
  const earliest = requestedAt + DAY_MS;
  return {
    pending: true,
    requestedAt: new Date(requestedAt),
    earliestExecutionAt: new Date(earliest),
    // They run at midnight.
    nextRunAt: new Date(Math.ceil(earliest / DAY_MS) * DAY_MS),
    notifyClients,
    companyNames: companiesOf(person, world)
      .filter(({ willBeDeleted }) => willBeDeleted)
      .map(({ name }) => name),
  };
}

/** A company goes with its owner; other members only leave it. */
function companiesOf(person: Person, world: World) {
  return world.companies.flatMap(({ id, name, staff }) => {
    const member = staff.find(({ personId }) => personId === person.id);
    if (!member) return [];
    const bookings = bookingsToCome(world).filter(({ companyId }) => companyId === id);
    return {
      companyId: id,
      name,
      willBeDeleted: member.isOwner,
      futureBookings: bookings.length,
      clientsWithFutureBookings: new Set(bookings.map(({ personId }) => personId)).size,
    };
  });
}

/** One booking of each visit. */
function bookingsToCome({ bookings, now }: World) {
  const today = now().slice(0, 10);
  const toCome = bookings.filter(({ date, status }) => date >= today && status !== 'cancelled');
  return [...new Map(toCome.map((booking) => [booking.groupId, booking])).values()];
}
