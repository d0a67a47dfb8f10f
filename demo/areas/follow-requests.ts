import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { FOLLOW_REQUESTS_COLLECTION } from '../../src/modules/follow-requests/follow-request-schema';
import { tell } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { addMark, hasMark, removeMark } from '../marks';
import { PageQuery } from '../page-query';

const PATH = '/api/admin/follow-requests';

const Answer = z.object({ id: z.string(), answer: z.enum(['accept', 'reject']) });

/** A private company lets people in, or doesn't. */
export const addFollowRequests: Area = (api, world, sessions) => {
  const managedBy = (request: FastifyRequest) => sessions.staffWith('company.settings.manage', request);

  api.get(PATH, async (request) =>
    world.journal.page(managedBy(request), FOLLOW_REQUESTS_COLLECTION, PageQuery.parse(request.query)),
  );

  api.post(`${PATH}/:id/:answer`, async (request, reply) => {
    const { id } = managedBy(request);
    const { id: personId, answer } = Answer.parse(request.params);
    if (!hasMark(world.followRequests, personId, id)) throw new ApiError(404, 'FOLLOW_REQUEST_NOT_FOUND');
    removeMark(world.followRequests, { personId, id });
    if (answer === 'accept') {
      addMark(world.followedCompanies, { personId, id, at: world.now() });
      tell(world, { personId, companyId: id, type: 'FollowAccepted' });
    }
    return reply.code(204).send();
  });
};
