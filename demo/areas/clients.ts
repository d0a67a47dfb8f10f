import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { searchable } from '../../src/core/searchable';

import { CLIENTS_COLLECTIONS } from '../../src/modules/clients/records/clients-collections';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { type ClientNote, type ClientRow, clientsOf } from '../clients';
import { Language } from '../fields';
import { PageQuery } from '../page-query';
import type { WalkIn } from '../records';
import { demand } from '../staff-rights';
import { createWalkIns } from '../walk-ins';

import { Phone } from './profile';

declare module '../world' {
  interface World {
    walkIns: WalkIn[];
    /** By the ids of the clients' rows. */
    clientNotes: Map<string, ClientNote>;
  }
}

const SearchQuery = z.object({ q: z.string().trim().min(2) });
const NewClient = z.object({
  name: z.string().trim().min(1),
  phone: Phone.nullable(),
  language: Language.nullable().default(null),
});
const ClientChange = z.object({
  name: z.string().trim().min(1).max(200).nullable(),
  // The app sends back the one that a client has, whether it offers it or not.
  language: z.string().nullable(),
});
const Block = z.object({ reason: z.string().max(500).nullable() });

type ClientRequest = FastifyRequest<{ Params: { id: string } }>;

/** Whom a company serves. */
export const addClients: Area = (api, world, sessions) => {
  world.walkIns = createWalkIns();
  world.clientNotes = new Map([
    ['estudio-norte/estudio-norte-20', { isBlocked: true, blockReason: 'Tres veces no vino ni avisó.' }],
  ]);

  function note(request: ClientRequest, noted: ClientNote): void {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.update');
    const client = clientsOf(company, world).find(({ clientId }) => clientId === request.params.id);
    if (!client) throw new ApiError(404, 'CLIENT_NOT_FOUND');
    if ('isBlocked' in noted && !client.phone) throw new ApiError(409, 'CLIENT_WITHOUT_PHONE');
    world.clientNotes.set(client.id, { ...world.clientNotes.get(client.id), ...noted });
  }

  api.get('/api/admin/clients', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.read');
    return world.journal.page<ClientRow>(
      company,
      CLIENTS_COLLECTIONS.clients,
      PageQuery.parse(request.query),
    );
  });

  api.get('/api/admin/clients/search', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.search');
    const text = searchable(SearchQuery.parse(request.query).q);
    return clientsOf(company, world)
      .filter(({ name, phone }) => searchable(name ?? '').includes(text) || phone?.includes(text))
      .map(({ clientId: id, name, phone }) => ({ id, name, phone }));
  });

  api.post('/api/admin/clients/walk-in', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'clients.create');
    const details = NewClient.parse(request.body);
    const client = { ...details, id: randomUUID(), companyId: company.id, createdAt: world.now() };
    world.walkIns.push(client);
    return client;
  });

  api.put('/api/admin/clients/:id', async (request: ClientRequest, reply) => {
    note(request, ClientChange.parse(request.body));
    return reply.code(204).send();
  });

  api.put('/api/admin/clients/:id/block', async (request: ClientRequest, reply) => {
    note(request, { isBlocked: true, blockReason: Block.parse(request.body).reason });
    return reply.code(204).send();
  });

  api.delete('/api/admin/clients/:id/block', async (request: ClientRequest, reply) => {
    note(request, { isBlocked: false, blockReason: null });
    return reply.code(204).send();
  });
};
