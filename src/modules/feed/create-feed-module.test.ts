import { bumpLocalDataGeneration } from '#/core/data-generation';
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { feedPost } from '#/testing/feed-post';
import { loopbackServer } from '#/testing/loopback-server';

import { createFeedModule } from './create-feed-module';
import type { FeedScope } from './posts/feed-scope';
import { PostNotFoundError } from './posts/http-post-feed-repository';

const server = loopbackServer();
const rowStore = new SqliteRowStore();
let language: 'es' | 'en';
let posts: ReturnType<typeof createFeedModule>;

beforeEach(() => {
  language = 'es';
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  posts = createFeedModule({ httpClient, rowStore, appLanguage: () => language });
});

const sent = () => server.requests.map(({ url, body }) => [url, JSON.parse(body)]);

const cursor = { createdAt: '2026-03-05T09:00:00Z', id: '9', kept: 'by the app alone' };
const cell = { lat: 92, lon: -1482 };

test.each<[FeedScope, string, object]>([
  [{ kind: 'following' }, '/api/posts/following', {}],
  [
    { kind: 'discover', cell: null, radiusKm: 30, query: null },
    '/api/posts/discover',
    { cell: null, radiusKm: 30, query: null },
  ],
  [
    { kind: 'discover', cell, radiusKm: 5, query: 'uñas' },
    '/api/posts/discover',
    { cell, radiusKm: 5, query: 'uñas' },
  ],
])('the feed %j', async (scope, path, place) => {
  server.answer = () => ({ body: { posts: [], nextCursor: null } });
  const page = await posts.getFeedPageUseCase.execute({ scope, categoryId: null, cursor: null });
  await posts.getFeedPageUseCase.execute({ scope, categoryId: 'hair', cursor });

  expect(page).toEqual({
    posts: [],
    nextCursor: null,
    categories: null,
    companies: null,
    radiusKmApplied: null,
  });
  expect(sent()).toEqual([
    [path, { ...place, categoryId: null, cursor: null }],
    [path, { ...place, categoryId: 'hair', cursor: { createdAt: cursor.createdAt, id: '9' } }],
  ]);
});

test('a post of a feed says of its company what the others say', async () => {
  const company = { id: 'lumen', slug: 'lumen', name: 'Lumen', profilePhotoBlobId: null, followedByMe: true };
  const { id, caption, createdAt, likeCount, images } = feedPost('1');
  const post = { id, caption, createdAt, likeCount, images, company };
  server.answer = () => ({ body: { posts: [post], nextCursor: null } });
  const request = { scope: { kind: 'following' }, categoryId: null, cursor: null } as const;
  expect((await posts.getFeedPageUseCase.execute(request)).posts).toEqual([
    feedPost('1', { companyFollowedByMe: true }),
  ]);

  // Other versions of the server know other buttons, and other posts.
  const cta = { kind: 'call', serviceId: '1', employeeId: null };
  const odd = { ...post, id: '2', images: null };
  server.answer = () => ({ body: { posts: [odd, { ...post, cta }], nextCursor: null } });
  expect((await posts.getFeedPageUseCase.execute(request)).posts).toMatchObject([{ id: '1', cta: null }]);
});

test('a post that is gone is told from one that could not be read', async () => {
  server.answer = ({ url }) => ({ status: Number(url.split('/').at(-1)) });
  await expect(posts.getPostUseCase.execute('404')).rejects.toThrow(PostNotFoundError);
  await expect(posts.getPostUseCase.execute('400')).rejects.toThrow(PostNotFoundError);
  await expect(posts.getPostUseCase.execute('500')).rejects.toMatchObject({ status: 500 });
});

test('saved posts are kept in the language of the app alone', async () => {
  await rowStore.apply('saved-posts:v1:es', [['old', '{}']], [], 't0');
  server.answer = ({ body }) => {
    const isFirst = JSON.parse(body).since === null;
    const changed = isFirst ? [{ ...feedPost('1'), savedByMe: false }, feedPost('2')] : [feedPost('3')];
    return { body: { changed, removedIds: isFirst ? [] : ['1'], syncedAt: isFirst ? 't1' : 't2' } };
  };
  const { syncSavedPostsUseCase: sync, applyLikeToSavedPostUseCase: applyLike } = posts;
  expect(await sync.execute()).toMatchObject([{ id: '1', savedByMe: true, savedAt: null }, { id: '2' }]);
  await sync.execute();
  expect(sent().map(([, body]) => body)).toEqual([
    { knownIds: [], since: null },
    { knownIds: ['1', '2'], since: 't1' },
  ]);

  await applyLike.execute('2', true);
  await applyLike.execute('2', true);
  await applyLike.execute('not saved', true);
  const saved = await posts.getLocalSavedPostsUseCase.execute();
  expect(saved).toMatchObject([{ id: '2', likedByMe: true, likeCount: 1 }, { id: '3' }]);

  language = 'en';
  expect(await posts.getLocalSavedPostsUseCase.execute()).toEqual([]);
  await sync.execute();
  expect(await rowStore.collections('saved-posts')).toEqual(['saved-posts:v2:en']);
});

test('a liked post counts as liked, whatever else the server says', async () => {
  const changed = [{ post: feedPost('1'), likedAt: 't' }, { post: feedPost('2') }];
  server.answer = () => ({ body: { changed, removedIds: [], syncedAt: 't1' } });
  expect(await posts.syncLikedPostsUseCase.execute()).toEqual([
    { ...feedPost('1'), likedByMe: true, likedAt: 't' },
  ]);
});

test('views that did not arrive go out again, but not for the next person', async () => {
  const views = posts.recordPostViewsUseCase;
  const batches = () => sent().map(([, { postIds }]) => postIds);
  server.answer = () => ({ status: 503 });
  await views.seen('1');
  server.answer = () => ({});
  await views.seen('2');
  await views.flush();
  expect(batches()).toEqual([['1'], ['1', '2']]);

  await views.seen('3');
  bumpLocalDataGeneration();
  await views.seen('1');
  expect(batches().slice(2)).toEqual([['1']]);
});

test('how far the stories were seen is never taken back', async () => {
  const slide = (imageOrder: number) => ({
    storyId: 's',
    imageId: `i${imageOrder}`,
    photoBlobId: 'b',
    createdAt: '2026-03-05T09:00:00Z',
    imageOrder,
  });
  // On to the next picture and straight back, before the first mark is stored.
  await Promise.all([1, 2, 1].map((order) => posts.markStorySeenUseCase.execute('lumen', slide(order))));
  await rowStore.put('story-seen:v1', [
    ['broken', '{'],
    ['early', '{"companyId":"early","imageId":"i","createdAt":"2026"}'],
  ]);
  expect(await posts.getSeenStoriesUseCase.execute()).toEqual({
    lumen: { imageId: 'i2', createdAt: '2026-03-05T09:00:00Z', imageOrder: 2 },
    early: { imageId: 'i', createdAt: '2026', imageOrder: 0 },
  });
});
