import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { countMarks } from '../marks';
import { photosIn } from '../photo-in';
import { languageOf } from '../reader';
import type { Post, StaffMember } from '../records';
import { demand } from '../staff-rights';
import { postCategories, tradeOf } from '../trades';

const POSTS = '/api/admin/posts';
const MAX_PHOTOS = 3;
const HOUR_MS = 60 * 60 * 1000;

const Caption = z.string().min(1).max(2000).nullable();
const Draft = z.object({
  caption: Caption,
  visibleForHours: z.coerce.number().int().positive().nullable(),
  categoryIds: z.array(z.string()).min(1),
  serviceId: z.string().nullable(),
  showAddress: z.literal('true').nullable(),
});
const MetricsQuery = z.object({
  postIds: z.preprocess((ids) => [ids].flat(), z.array(z.string()).min(1).max(100)),
});

type PostRequest = FastifyRequest<{ Params: { id: string } }>;

/** What a company's staff publish. Consumers see it at once. */
export const addCompanyContent: Area = (api, world, sessions) => {
  /** The post that the address names, for whoever may do that with it. */
  function pick(request: PostRequest, right: string): Post {
    const { company, member } = sessions.staff(request);
    const post = world.posts.find(
      ({ id, companyId }) => id === request.params.id && companyId === company.id,
    );
    if (!post) throw new ApiError(404, 'POST_NOT_FOUND');
    demand(member, right, post.employeeId);
    return post;
  }

  api.get(`${POSTS}/categories`, async (request) => {
    const { company } = sessions.staff(request);
    const chosen = new Set([
      ...company.categories.map(({ id }) => id),
      ...company.services.map(({ id }) => tradeOf(id)?.trade.category.id),
    ]);
    return postCategories(languageOf(request)).map((category) => ({
      ...category,
      selected: chosen.has(category.id),
    }));
  });

  api.get(`${POSTS}/address-options`, async (request) => {
    const { address, addressInPostsDefault } = sessions.staff(request).company;
    return { address, defaultChecked: addressInPostsDefault };
  });

  api.post(POSTS, async (request) => {
    const { company, member } = sessions.staff(request);
    const employeeId = authorOf(member);
    const photos = photosIn(request, 'files');
    const form = request.body as FormData;
    const { visibleForHours, showAddress, ...draft } = Draft.parse({
      caption: form.get('caption'),
      visibleForHours: form.get('visibleForHours'),
      categoryIds: form.getAll('categoryIds'),
      serviceId: form.get('serviceId'),
      showAddress: form.get('showAddress'),
    });
    if (photos.length > MAX_PHOTOS) throw new ApiError(400, 'TOO_MANY_PHOTOS');
    const createdAt = world.now();
    const post: Post = {
      ...draft,
      id: randomUUID(),
      companyId: company.id,
      createdAt,
      expiresAt: visibleForHours
        ? new Date(Date.parse(createdAt) + visibleForHours * HOUR_MS).toISOString()
        : null,
      images: photos.map((photo) => {
        const photoBlobId = randomUUID();
        world.uploadedPhotos.set(photoBlobId, photo);
        return { id: randomUUID(), photoBlobId };
      }),
      employeeId,
      showsAddress: showAddress === 'true',
      isHidden: false,
      otherLikes: 0,
    };
    world.posts.push(post);
    const { id, caption, expiresAt, categoryIds, images } = post;
    return { id, caption, createdAt, expiresAt, categoryIds, images };
  });

  api.patch(`${POSTS}/:id/caption`, async (request: PostRequest) => {
    const post = pick(request, 'posts.update');
    post.caption = z.object({ caption: Caption }).parse(request.body).caption;
    return { id: post.id, caption: post.caption };
  });

  api.patch(`${POSTS}/:id/hidden`, async (request: PostRequest, reply) => {
    const post = pick(request, 'posts.update');
    post.isHidden = z.object({ hidden: z.boolean() }).parse(request.body).hidden;
    return reply.code(204).send();
  });

  api.delete(`${POSTS}/:id`, async (request: PostRequest, reply) => {
    const post = pick(request, 'posts.delete');
    world.posts = world.posts.filter((other) => other !== post);
    return reply.code(204).send();
  });

  api.get(`${POSTS}/metrics`, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'posts.read');
    const { postIds } = MetricsQuery.parse(request.query);
    return world.posts
      .filter(({ id, companyId }) => companyId === company.id && postIds.includes(id))
      .map(({ id, otherLikes }) => {
        const views = world.postViews.filter((view) => view.id === id);
        // Those who like a post have seen it.
        return {
          postId: id,
          likes: otherLikes + countMarks(world.likedPosts, id),
          saves: countMarks(world.savedPosts, id),
          views: otherLikes + views.length,
          viewers: otherLikes + new Set(views.map(({ personId }) => personId)).size,
        };
      });
  });
};

/** Whom a new post gives credit: nobody when it is published in the company's name. */
function authorOf(member: StaffMember): string | null {
  if (member.rights.includes('posts.create')) return null;
  demand(member, 'posts.create', member.employeeId);
  return member.employeeId;
}
