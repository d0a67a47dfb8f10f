import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { TERMS } from '../people';

export const Phone = z.string().regex(/^\d{8,15}$/);
const Profile = z.object({ name: z.string().trim().min(1), phone: Phone });
const Terms = z.object({ version: z.string() });

export const addProfile: Area = (api, world, sessions) => {
  api.get('/api/clients/me', async (request) => {
    const { name, email, phone, termsToAccept } = sessions.consumer(request);
    const [termsVersion = TERMS] = termsToAccept;
    return { name, email, phone, termsAccepted: termsToAccept.length === 0, termsVersion };
  });

  api.put('/api/clients/me', async (request) => {
    const person = sessions.consumer(request);
    const profile = Profile.parse(request.body);
    const isTaken = world.people.some((other) => other !== person && other.phone === profile.phone);
    if (isTaken) throw new ApiError(409, 'PHONE_TAKEN');
    Object.assign(person, profile);
    return profile;
  });

  api.post('/api/clients/me/terms-acceptance', async (request, reply) => {
    const person = sessions.consumer(request);
    const { version } = Terms.parse(request.body);
    person.termsToAccept = person.termsToAccept.filter((other) => other !== version);
    return reply.code(204).send();
  });
};
