import { z } from 'zod';

import type { Area } from '../area';

const Device = z.object({ token: z.string(), platform: z.literal('android'), locale: z.string() });
const Removal = z.object({ token: z.string() });

export const addPushDevices: Area = (api, world, sessions) => {
  api.put('/api/clients/me/push-devices', async (request, reply) => {
    const person = sessions.consumer(request);
    const { token } = Device.parse(request.body);
    // A device tells its latest user only.
    for (const { pushTokens } of world.people) pushTokens.delete(token);
    person.pushTokens.add(token);
    return reply.code(204).send();
  });

  api.post('/api/clients/me/push-devices/remove', async (request, reply) => {
    sessions.consumer(request).pushTokens.delete(Removal.parse(request.body).token);
    return reply.code(204).send();
  });
};
