import { z } from 'zod';

import type { Area } from '../area';

const Body = z.object({ refreshToken: z.string() });

export const addTokens: Area = (api, _world, sessions) => {
  for (const [path, identity] of [
    ['/api/auth', 'client'],
    ['/api/staff-auth', 'staff'],
  ] as const) {
    api.post(`${path}/token/refresh`, async ({ body }) =>
      sessions.refresh(identity, Body.parse(body).refreshToken),
    );
    api.post(`${path}/logout`, async ({ body }, reply) => {
      sessions.end(identity, Body.parse(body).refreshToken);
      return reply.code(204).send();
    });
  }
};
