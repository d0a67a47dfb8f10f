import { z } from 'zod';

import type { Area } from '../area';

declare module '../world' {
  interface World {
    /** Where push notices go to, each with the person: a device tells its latest user only. */
    pushDevices: Map<string, string>;
  }
}

const Device = z.object({ token: z.string(), platform: z.literal('android'), locale: z.string() });
const Removal = z.object({ token: z.string() });

export const addPushDevices: Area = (api, world, sessions) => {
  world.pushDevices = new Map();

  api.put('/api/clients/me/push-devices', async (request, reply) => {
    const person = sessions.consumer(request);
    world.pushDevices.set(Device.parse(request.body).token, person.id);
    return reply.code(204).send();
  });

  api.post('/api/clients/me/push-devices/remove', async (request, reply) => {
    const person = sessions.consumer(request);
    const { token } = Removal.parse(request.body);
    if (world.pushDevices.get(token) === person.id) world.pushDevices.delete(token);
    return reply.code(204).send();
  });
};
