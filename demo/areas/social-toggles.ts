import type { Area } from '../area';

const TOGGLES = [
  ['/api/posts/:id/like', 'likedPosts'],
  ['/api/posts/:id/save', 'savedPosts'],
  ['/api/companies/:id/follow', 'followedCompanies'],
  ['/api/companies/:id/mute', 'mutedCompanies'],
] as const;

export const addSocialToggles: Area = (api, _world, sessions) => {
  for (const [path, kind] of TOGGLES) {
    api.post<{ Params: { id: string } }>(path, async (request, reply) => {
      sessions.consumer(request)[kind].add(request.params.id);
      return reply.code(204).send();
    });
    api.delete<{ Params: { id: string } }>(path, async (request, reply) => {
      sessions.consumer(request)[kind].delete(request.params.id);
      return reply.code(204).send();
    });
  }
};
