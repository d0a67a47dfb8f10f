import { NOTHING_HIDDEN } from '#/modules/moderation';
import { feedPost } from '#/testing/feed-post';

import { applyInteractionOverride, selectPagesWithOverrides } from './apply-interaction-overrides';

test.each([
  [{ likeCount: 4 }, { likedByMe: true }, { likedByMe: true, likeCount: 5 }],
  [{ likeCount: 0, likedByMe: true }, { likedByMe: false }, { likedByMe: false, likeCount: 0 }],
  [{ likeCount: 4 }, { savedByMe: true }, { savedByMe: true }],
])('a post with %j under %j', (server, override, shown) => {
  const post = feedPost('1', server);
  expect(applyInteractionOverride(post, override)).toEqual({ ...post, ...shown });
});

test('what nobody changed is the very same object', () => {
  const page = (...posts: ReturnType<typeof feedPost>[]) => ({
    posts,
    nextCursor: null,
    categories: null,
    companies: null,
    radiusKmApplied: null,
  });
  const [liked, other, muted] = [feedPost('1'), feedPost('2'), feedPost('3', { companyId: 'brisa' })];
  const data = { pages: [page(liked, other), page(muted)], pageParams: [null, null] };
  expect(selectPagesWithOverrides(data, { 1: { likedByMe: false }, 9: {} }, NOTHING_HIDDEN)).toBe(data);

  const shown = selectPagesWithOverrides(data, { 1: { likedByMe: true } }, NOTHING_HIDDEN);
  expect(shown.pages[0]?.posts[0]).toMatchObject({ likedByMe: true, likeCount: 1 });
  expect(shown.pages[0]?.posts[1]).toBe(other);
  expect(shown.pages[1]).toBe(data.pages[1]);

  const hidden = { reportedPostIds: { 1: true }, mutedCompanyIds: { brisa: true } } as const;
  expect(selectPagesWithOverrides(data, {}, hidden).pages.map(({ posts }) => posts)).toEqual([[other], []]);
});
