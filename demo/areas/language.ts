import { z } from 'zod';

import type { Area } from '../area';

const Body = z.object({ language: z.enum(['es', 'en', 'fr']) });

export const addLanguage: Area = (api, _world, sessions) => {
  api.put('/api/clients/language', async (request, reply) => {
    sessions.consumer(request).language = Body.parse(request.body).language;
    return reply.code(204).send();
  });
};
