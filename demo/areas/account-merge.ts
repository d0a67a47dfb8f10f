import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import type { Person } from '../records';
import type { World } from '../world';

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

/** Every record that names the other one is this one's from now on, whichever area it is of. */
function takeOver(person: Person, other: Person, world: World): void {
  const { people, companies } = world;
  person.name ??= other.name;
  const records: { personId?: string }[] = Object.values(world).filter(Array.isArray).flat();
  for (const record of [...records, ...companies.flatMap(({ staff }) => staff)]) {
    if (record.personId === other.id) record.personId = person.id;
  }
  people.splice(people.indexOf(other), 1);
}
