import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { emailOf } from '../identity-tokens';
import { createOneTimeCodes } from '../one-time-codes';
import { personWith } from '../people';
import type { Person } from '../records';

declare module '../world' {
  interface World {
    codes: ReturnType<typeof createOneTimeCodes>;
  }
}

const email = z.email();
const Address = z.object({ email });
const Code = z.object({ email, code: z.string() });
const GoogleToken = z.object({ idToken: z.string() });
const AppleToken = z.object({ identityToken: z.string(), fullName: z.string().nullable() });

export const addSignIn: Area = (api, world, sessions) => {
  world.codes = createOneTimeCodes();

  const personAt = (email: string) => personWith(email, world.people, 'came by themselves');
  const signIn = (person: Person) => ({
    ...sessions.start('client', { sub: person.id }),
    clientName: person.name,
  });

  api.post('/api/auth/request-email-code', async ({ body }, reply) => {
    world.codes.send(Address.parse(body).email);
    return reply.code(204).send();
  });

  api.post('/api/auth/verify-email-code', async ({ body }) => {
    const { email, code } = Code.parse(body);
    if (!world.codes.accept(email, code)) throw new ApiError(401);
    return signIn(personAt(email));
  });

  api.post('/api/auth/google', async ({ body }) =>
    signIn(personAt(await emailOf('google', GoogleToken.parse(body).idToken))),
  );

  api.post('/api/auth/apple', async ({ body }) => {
    const { identityToken, fullName } = AppleToken.parse(body);
    const person = personAt(await emailOf('apple', identityToken));
    // Apple tells the name once.
    person.name ??= fullName;
    return signIn(person);
  });
};
