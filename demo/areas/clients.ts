import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import type { Area } from '../area';
import { clientsOf } from '../clients';
import type { WalkIn } from '../records';
import { demand } from '../staff-rights';
import { createWalkIns } from '../walk-ins';

import { Phone } from './profile';

declare module '../world' {
  interface World {
    walkIns: WalkIn[];
  }
}

const SearchQuery = z.object({ q: z.string().trim().min(2) });
const NewClient = z.object({ name: z.string().trim().min(1), phone: Phone.nullable() });

/** Whom a company serves. */
export const addClients: Area = (api, world, sessions) => {
  world.walkIns = createWalkIns();

  api.get('/api/admin/clients/search', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.search');
    const text = plain(SearchQuery.parse(request.query).q);
    return clientsOf(company, world)
      .filter(({ name, phone }) => plain(name ?? '').includes(text) || phone?.includes(text))
      .map(({ id, name, phone }) => ({ id, name, phone }));
  });

  api.post('/api/admin/clients/walk-in', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.create');
    const { name, phone } = NewClient.parse(request.body);
    const client = { id: randomUUID(), companyId: company.id, name, phone };
    world.walkIns.push(client);
    return client;
  });
};

/** As people type who search. */
function plain(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
