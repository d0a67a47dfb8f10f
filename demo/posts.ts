import { z } from 'zod';

import { compareTexts } from '../src/core/compare-texts';

import { ApiError } from './api-error';
import { companyWith, memberOf } from './companies';
import { countMarks, hasMark, marksOf } from './marks';
import type { Company, Person, Post } from './records';
import type { World } from './world';
import { whatsAppMessageFor } from './whatsapp-message';

/** Nobody has signed in when there is none. */
type Viewer = Person | undefined;

/** Rows of three fill the grid of a profile. */
const PAGE_SIZE = 15;

export const Cursor = z.object({ createdAt: z.iso.datetime(), id: z.string() }).nullable();

/** The newest posts before the cursor. What is posted meanwhile comes before it and moves nothing. */
export function pageOf(posts: readonly Post[], cursor: z.infer<typeof Cursor>) {
  const rest = posts.filter((post) => !cursor || compareNewest(cursor, post) < 0).sort(compareNewest);
  const page = rest.slice(0, PAGE_SIZE);
  const { createdAt, id } = page.at(-1) ?? {};
  return { page, nextCursor: rest.length > PAGE_SIZE ? { createdAt, id } : null };
}

type Place = Pick<Post, 'createdAt' | 'id'>;

function compareNewest(one: Place, other: Place): number {
  return compareTexts(other.createdAt, one.createdAt) || compareTexts(other.id, one.id);
}

/** A private company's posts are for its staff and those whom it let in. */
export function maySeePosts(company: Company, viewer: Viewer, world: World): boolean {
  if (!company.isPrivate) return true;
  if (!viewer) return false;
  return Boolean(memberOf(company, viewer.id)) || hasMark(world.followedCompanies, viewer.id, company.id);
}

/** What a feed may show to somebody who perhaps muted companies and reported posts. */
export function postsFor(
  { id: personId }: Person,
  companies: readonly Company[],
  { posts, mutedCompanies, contentReports }: World,
): Post[] {
  const shown = new Set(companies.map(({ id }) => id));
  for (const { id } of marksOf(mutedCompanies, personId)) shown.delete(id);
  const reported = new Set(contentReports.map((report) => report.personId === personId && report.postId));
  return posts.filter(
    (post) => shown.has(post.companyId) && !post.isHidden && isRunning(post) && !reported.has(post.id),
  );
}

export function isSeenBy(viewer: Viewer, post: Post, world: World): boolean {
  return !post.isHidden && isRunning(post) && maySeePosts(companyWith(post.companyId, world), viewer, world);
}

export function postSeenBy(viewer: Viewer, postId: string, world: World): Post {
  const post = world.posts.find(({ id }) => id === postId);
  if (!post || !isSeenBy(viewer, post, world)) throw new ApiError(404, 'POST_NOT_FOUND');
  return post;
}

/** Whether it is a story that has not ended, or a post that stays. */
export function isRunning({ expiresAt }: Post): boolean {
  return !expiresAt || expiresAt > new Date().toISOString();
}

/** A post as every list tells of it, without its company. */
export function toPostRow(post: Post, company: Company, viewer: Viewer, world: World) {
  const { id, caption, createdAt, images, showsAddress } = post;
  const artist = company.employees.find((employee) => employee.id === post.employeeId);
  const service = company.services.find((offered) => offered.id === post.serviceId);
  return {
    id,
    caption,
    createdAt,
    likeCount: post.otherLikes + countMarks(world.likedPosts, id),
    likedByMe: hasMark(world.likedPosts, viewer?.id, id),
    savedByMe: hasMark(world.savedPosts, viewer?.id, id),
    images,
    author: artist ? { id: artist.id, name: artist.name, photoBlobId: artist.photoBlobId } : null,
    service: service ? { id: service.id, name: service.name } : null,
    cta: service ? callToAction(service.id, artist?.id ?? null, company) : null,
    address: showsAddress ? company.address : null,
  };
}

function callToAction(serviceId: string, employeeId: string | null, { hasFullService, whatsApp }: Company) {
  if (hasFullService) return { kind: 'book', serviceId, employeeId };
  return whatsApp ? { kind: 'whatsapp', serviceId, employeeId } : null;
}

/** A post that stands alone. */
export function toSinglePost(post: Post, viewer: Viewer, world: World) {
  const company = companyWith(post.companyId, world);
  return {
    ...toPostRow(post, company, viewer, world),
    companyId: company.id,
    companyName: company.name,
    companySlug: company.slug,
    companyDescription: company.description,
    companyProfilePhotoBlobId: company.photoBlobId,
    companyContactWhatsApp: company.whatsApp,
    companyWhatsAppMessage: whatsAppMessageFor(company, viewer),
  };
}
