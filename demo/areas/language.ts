import { z } from 'zod';

import type { Area } from '../area';
import { Language } from '../fields';

const Body = z.object({ language: Language });

export const addLanguage: Area = (api, _world, sessions) => {
  api.put('/api/clients/language', async (request, reply) => {
    sessions.consumer(request).language = Body.parse(request.body).language;
    return reply.code(204).send();
  });
};
