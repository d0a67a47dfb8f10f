import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import type { Person, World } from '../world';

import { Phone } from './profile';

const CodeRequest = z.object({ phone: Phone });
const Merge = z.object({ phone: Phone, code: z.string() });

export const addAccountMerge: Area = (api, world, sessions) => {
  api.post('/api/clients/merge/request-otp', async (request, reply) => {
    sessions.consumer(request);
    world.codes.send(CodeRequest.parse(request.body).phone);
    return reply.code(204).send();
  });

  api.post('/api/clients/merge', async (request) => {
    const person = sessions.consumer(request);
    const { phone, code } = Merge.parse(request.body);
    if (!world.codes.accept(phone, code)) throw new ApiError(401);
    const other = world.people.find((holder) => holder.phone === phone);
    if (other && other !== person) takeOver(person, other, world);
    person.phone = phone;
    return { ...sessions.start('client', { sub: person.id }), clientName: person.name };
  });
};

function takeOver(person: Person, other: Person, world: World): void {
  const { people, companies, bookings, waitlist, notifications } = world;
  person.name ??= other.name;
  for (const kind of ['likedPosts', 'savedPosts', 'followedCompanies', 'mutedCompanies'] as const) {
    for (const id of other[kind]) person[kind].add(id);
  }
  for (const record of [
    ...bookings,
    ...waitlist,
    ...notifications,
    ...companies.flatMap(({ staff }) => staff),
  ]) {
    if (record.personId === other.id) record.personId = person.id;
  }
  people.splice(people.indexOf(other), 1);
}
