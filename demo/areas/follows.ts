import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { tell } from '../agenda';
import type { Area } from '../area';
import { trackChanges } from '../changes';
import { companyWith } from '../companies';
import { addMark, hasMark, type Mark, marksOf, removeMark } from '../marks';
import { hoursAgo } from '../schedule';

declare module '../world' {
  interface World {
    followedCompanies: Mark[];
    /** Of private companies, which have not answered yet. */
    followRequests: Mark[];
  }
}

const PATH = '/api/companies/:id/follow';

const SyncBody = z.object({ knownIds: z.array(z.string()), since: z.string().nullable() });

type CompanyRequest = FastifyRequest<{ Params: { id: string } }>;

export const addFollows: Area = (api, world, sessions) => {
  const changesOf = trackChanges(world.now);
  // Ana follows her salons, and every other neighbour.
  world.followedCompanies = [
    ...world.companies,
    ...world.neighbours.filter((_, index) => index % 2 === 0),
  ].map(({ id }, index) => ({ personId: 'ana', id, at: hoursAgo(30 + index * 50) }));
  world.followRequests = [];

  api.post(PATH, async (request: CompanyRequest, reply) => {
    const { id: personId } = sessions.consumer(request);
    const { id, isPrivate, staff } = companyWith(request.params.id, world);
    const mark = { personId, id, at: world.now() };
    if (hasMark(world.followedCompanies, personId, id)) return reply.code(204).send();
    if (isPrivate && !hasMark(world.followRequests, personId, id)) {
      for (const { personId: owner } of staff.filter(({ isOwner }) => isOwner)) {
        tell(world, { personId: owner, companyId: id, type: 'FollowRequested' });
      }
    }
    addMark(isPrivate ? world.followRequests : world.followedCompanies, mark);
    return reply.code(204).send();
  });

  api.delete(PATH, async (request: CompanyRequest, reply) => {
    const mark = { personId: sessions.consumer(request).id, id: request.params.id };
    removeMark(world.followRequests, mark);
    removeMark(world.followedCompanies, mark);
    return reply.code(204).send();
  });

  api.get('/api/companies/followed', async (request) =>
    marksOf(world.followedCompanies, sessions.consumer(request).id).map(({ id }) => id),
  );

  api.post('/api/companies/followed/sync', async (request) => {
    const { id: personId } = sessions.consumer(request);
    const companies = marksOf(world.followedCompanies, personId).map(({ id, at }) => {
      const { name, slug, photoBlobId } = companyWith(id, world);
      return { id, name, slug, profilePhotoBlobId: photoBlobId, followedAt: at };
    });
    return {
      ...changesOf(personId, companies, ({ id }) => id, SyncBody.parse(request.body)),
      syncedAt: world.now(),
    };
  });
};
