import type { FastifyRequest } from 'fastify';

import type { Area } from '../area';

declare module '../world' {
  interface World {
    likedPosts: Mark[];
    savedPosts: Mark[];
    followedCompanies: Mark[];
    mutedCompanies: Mark[];
  }
}

interface Mark {
  personId: string;
  /** The post's or the company's. */
  id: string;
}

const TOGGLES = [
  ['/api/posts/:id/like', 'likedPosts'],
  ['/api/posts/:id/save', 'savedPosts'],
  ['/api/companies/:id/follow', 'followedCompanies'],
  ['/api/companies/:id/mute', 'mutedCompanies'],
] as const;

type MarkRequest = FastifyRequest<{ Params: { id: string } }>;

export const addSocialToggles: Area = (api, world, sessions) => {
  for (const [path, kind] of TOGGLES) {
    const marks: Mark[] = (world[kind] = []);

    function find(request: MarkRequest) {
      const mark = { personId: sessions.consumer(request).id, id: request.params.id };
      return {
        mark,
        index: marks.findIndex(({ personId, id }) => personId === mark.personId && id === mark.id),
      };
    }

    api.post(path, async (request: MarkRequest, reply) => {
      const { mark, index } = find(request);
      if (index < 0) marks.push(mark);
      return reply.code(204).send();
    });
    api.delete(path, async (request: MarkRequest, reply) => {
      const { index } = find(request);
      if (index >= 0) marks.splice(index, 1);
      return reply.code(204).send();
    });
  }
};
