import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { FOLLOW_REQUESTS_COLLECTION } from '../../src/modules/follow-requests/follow-request-schema';
import { tell } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { addMark, hasMark, removeMark } from '../marks';
import { PageQuery } from '../page-query';
import { demand } from '../staff-rights';

const PATH = '/api/admin/follow-requests';

const Answer = z.object({ id: z.string(), answer: z.enum(['accept', 'reject']) });

/** A private company lets people in, or doesn't. */
export const addFollowRequests: Area = (api, world, sessions) => {
  function managedBy(request: FastifyRequest) {
    const { company, member } = sessions.staff(request);
    demand(member, 'company.settings.manage');
    return company;
  }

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
