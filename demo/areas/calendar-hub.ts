/*
 * Passes each change in world.journal on to the SignalR connections of the company it belongs to.
 * A client first negotiates for an id, then upgrades the connection; both steps need a staff
 * session.
 */
import { randomUUID } from 'node:crypto';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { NEGOTIATION, routeUpgrades, SignalRHub } from '../signalr-hub';

const PATH = '/hubs/calendar';

/** Tells everybody who works at a company of each change in its agenda. */
export const addCalendarHub: Area = (api, world, sessions) => {
  const hub = new SignalRHub();
  world.journal.listen((companyId, change) => hub.tell(companyId, 'calendarChanged', change));
  routeUpgrades(api.server, api.routing);
  api.addHook('preClose', async () => hub.close());

  api.post(`${PATH}/negotiate`, async (request) => {
    sessions.staff(request);
    const id = randomUUID();
    return { ...NEGOTIATION, connectionId: id, connectionToken: id };
  });

  api.get(PATH, async (request, reply) => {
    const { company } = sessions.staff(request);
    if (!request.headers.upgrade) throw new ApiError(400);
    // From here on the hub owns the raw request, so Fastify must not send a reply.
    reply.hijack();
    hub.connect(request.raw, company.id);
  });
};
