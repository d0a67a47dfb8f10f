import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { Traces } from '../changes';
import { companyWith } from '../companies';
import { addMark, type Mark, marksOf, removeMark } from '../marks';
import { PageQuery } from '../page-query';
import { postSeenBy } from '../posts';
import { hoursAgo } from '../schedule';

declare module '../world' {
  interface World {
    mutedCompanies: Mark[];
    contentReports: ContentReport[];
  }
}

const Report = z.object({
  postId: z.string().nullable(),
  companyId: z.string().nullable(),
  /** Spam, inappropriate, misleading or anything else. */
  reason: z.literal([0, 1, 2, 3]),
  details: z.string().min(1).max(1000).nullable(),
});

interface ContentReport extends z.infer<typeof Report> {
  personId: string;
}

const PATH = '/api/companies/:id/mute';

type CompanyRequest = FastifyRequest<{ Params: { id: string } }>;

/** What people don't want to see. */
export const addModeration: Area = (api, world, sessions) => {
  const traces = new Traces(world.now);
  world.mutedCompanies = [{ personId: 'ana', id: 'barberia-los-primos', at: hoursAgo(400) }];
  world.contentReports = [];

  function mute(personId: string, companyId: string): void {
    const { id } = companyWith(companyId, world);
    addMark(world.mutedCompanies, { personId, id, at: world.now() });
  }

  api.post(PATH, async (request: CompanyRequest, reply) => {
    mute(sessions.consumer(request).id, request.params.id);
    return reply.code(204).send();
  });

  api.delete(PATH, async (request: CompanyRequest, reply) => {
    removeMark(world.mutedCompanies, { personId: sessions.consumer(request).id, id: request.params.id });
    return reply.code(204).send();
  });

  api.post('/api/companies/muted/sync', async (request) => {
    const { id: personId } = sessions.consumer(request);
    const companies = marksOf(world.mutedCompanies, personId).map(({ id, at }) => {
      const { name, slug, photoBlobId } = companyWith(id, world);
      return { id, name, slug, profilePhotoBlobId: photoBlobId, mutedAt: at };
    });
    traces.update(personId, companies, ({ id }) => id);
    return traces.page(personId, PageQuery.parse(request.body), () => true);
  });

  api.post('/api/content-reports', async (request, reply) => {
    const person = sessions.consumer(request);
    const report = Report.parse(request.body);
    const { postId, companyId } = report;
    if (Boolean(postId) === Boolean(companyId)) throw new ApiError(400, 'INVALID_REQUEST');
    if (postId) postSeenBy(person, postId, world);
    if (companyId) mute(person.id, companyId);
    world.contentReports.push({ personId: person.id, ...report });
    return reply.code(204).send();
  });
};
