import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { createCatalogModule } from '#/modules/companies';
import { createCompanyProfileModule } from '#/modules/company-profile';
import { createFeedModule, type FeedPost } from '#/modules/feed';
import { createModerationModule } from '#/modules/moderation';

import { addMark } from './marks';
import { hoursAgo } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const PRIVATE = 'casa-ambar';
const FOLLOWING = { scope: { kind: 'following' }, categoryId: null, cursor: null } as const;

let server: DemoServer;
let ana: ReturnType<typeof appOf>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  ana = appOf('ana', await server.listen());
});
afterEach(() => server.close());

function appOf(personId: string, address: string) {
  const { accessToken } = server.sessions.start('client', { sub: personId });
  const httpClient = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  const infrastructure = {
    httpClient,
    staffHttpClient: httpClient,
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'es' as const,
  };
  return {
    ...createFeedModule(infrastructure),
    ...createCatalogModule(infrastructure),
    ...createCompanyProfileModule(infrastructure),
    ...createModerationModule(infrastructure),
  };
}

test('a feed is read to its end without a gap or a repeat while others post', async () => {
  const { world } = server;
  const followed = new Set(world.followedCompanies.map(({ id }) => id));
  for (const { id } of world.mutedCompanies) followed.delete(id);
  const expected = world.posts
    .filter(({ companyId, expiresAt, isHidden }) => followed.has(companyId) && !expiresAt && !isHidden)
    .map(({ id }) => id);
  const read: string[] = [];
  let page = await ana.getFeedPageUseCase.execute(FOLLOWING);
  while (page.nextCursor) {
    read.push(...page.posts.map(({ id }) => id));
    world.posts.push({ ...world.posts[0]!, id: `new-${read.length}`, createdAt: world.now() });
    page = await ana.getFeedPageUseCase.execute({ ...FOLLOWING, cursor: page.nextCursor });
  }
  read.push(...page.posts.map(({ id }) => id));
  expect(read.length).toBeGreaterThan(10 * 15);
  expect(read.sort()).toEqual(expected.sort());
});

test('a private company shows itself to those whom it let in', async () => {
  const { world } = server;
  const { id: postId } = world.posts.find(({ companyId, isHidden }) => companyId === PRIVATE && !isHidden)!;
  const search = { kind: 'discover', cell: null, radiusKm: 50, query: 'casa ambar' } as const;

  await ana.followCompanyUseCase.execute(PRIVATE);
  const locked = await ana.getCompanyProfileUseCase.execute(PRIVATE);
  expect(locked).toMatchObject({ canViewPosts: false, followStatus: 'pending' });
  await expect(ana.getCompanyPostsUseCase.execute(locked, null, 'posts', false)).rejects.toMatchObject({
    status: 403,
  });
  await expect(ana.getPostUseCase.execute(postId)).rejects.toMatchObject({ name: 'PostNotFoundError' });
  expect(await ana.getFeedPageUseCase.execute({ ...FOLLOWING, scope: search })).toMatchObject({
    posts: [],
    companies: [],
  });

  addMark(world.followedCompanies, { personId: 'ana', id: PRIVATE, at: world.now() });
  const open = await ana.getCompanyProfileUseCase.execute(PRIVATE);
  expect(open).toMatchObject({ canViewPosts: true, followStatus: 'accepted' });
  expect((await ana.getCompanyPostsUseCase.execute(open, null, 'posts', false)).posts).not.toEqual([]);
  expect(await ana.getPostUseCase.execute(postId)).toMatchObject({ companyId: PRIVATE });
});

test('what somebody muted or reported, and what has ended, is left out', async () => {
  const story = server.world.posts.find(({ id }) => id === 'estudio-norte-story-1')!;
  const stories = async () =>
    (await ana.getFollowingStoriesUseCase.execute()).flatMap((group) => group.stories.map(({ id }) => id));
  expect(await stories()).toContain(story.id);
  story.expiresAt = hoursAgo(0);
  expect(await stories()).not.toContain(story.id);

  const report = { reason: 'spam', details: null } as const;
  const [post, other] = (await ana.getFeedPageUseCase.execute(FOLLOWING)).posts as [FeedPost, FeedPost];
  const { id: postId, companyId, companyName } = post;
  await ana.reportContentUseCase.execute({
    ...report,
    target: { kind: 'post', postId, companyId, companyName, isStory: false },
  });
  await ana.reportContentUseCase.execute({
    ...report,
    target: { kind: 'company', companyId: other.companyId, companyName: other.companyName },
  });
  const { posts } = await ana.getFeedPageUseCase.execute(FOLLOWING);
  expect(posts.map(({ id }) => id)).not.toContain(postId);
  expect(posts.map((shown) => shown.companyId)).not.toContain(other.companyId);
  expect(await ana.syncMutedCompaniesUseCase.execute()).toContainEqual(
    expect.objectContaining({ id: other.companyId }),
  );
});
