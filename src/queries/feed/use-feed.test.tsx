import { act, renderHook, waitFor } from '@testing-library/react-native';

import { postImageUrl } from '#/core/images/image-urls';
import { type FeedPost, usePostInteractionsStore } from '#/modules/feed';
import { useModerationStore } from '#/modules/moderation';
import { feedPost } from '#/testing/feed-post';
import { withContainer } from '#/testing/with-container';
import { prefetchPhotos } from '#/ui/kit/prefetch-photos';
import { useNextPages } from '#/ui/layout/use-next-pages';

import { feedQueryKey } from './feed-query-key';
import { keepInteractions } from './keep-interactions';
import { useReadPosts } from './posts-being-read';
import { useFeed } from './use-feed';
import { useFeedRefresh } from './use-feed-refresh';
import { usePrefetchFeedImages } from './use-prefetch-feed-images';

jest.mock('#/ui/kit/prefetch-photos', () => ({ prefetchPhotos: jest.fn() }));

const FOLLOWING = { kind: 'following' } as const;
const CATEGORIES = [{ id: 'hair', code: 'hair', name: 'Pelo', nameEn: null, nameFr: null }];

/** The server's posts, newest first, two on a page. */
let posts: FeedPost[];
/** Answers wait for it. */
let network: Promise<void>;
const execute = jest.fn(async ({ cursor }: { cursor: { id: string } | null }) => {
  const start = cursor ? posts.findIndex(({ id }) => id === cursor.id) + 1 : 0;
  const page = posts.slice(start, start + 2).map((post) => ({ ...post }));
  const last = page.at(-1);
  await network;
  return {
    posts: page,
    nextCursor: last && last.id !== posts.at(-1)?.id ? { createdAt: last.createdAt, id: last.id } : null,
    categories: cursor ? null : CATEGORIES,
    companies: null,
    radiusKmApplied: null,
  };
});
const { client, wrapper } = withContainer({ getFeedPageUseCase: { execute } as never });
const cursors = () => execute.mock.calls.map(([{ cursor }]) => cursor?.id ?? null);

beforeEach(() => {
  posts = Array.from({ length: 20 }, (_, at) => feedPost(String(at + 1)));
  network = Promise.resolve();
  execute.mockClear();
  act(() => {
    useModerationStore.getState().reset();
    usePostInteractionsStore.getState().reset();
  });
});

// The feed's results would wait for half an hour to be discarded.
afterAll(() => client.clear());

/** Each test has a category of its own: the device keeps the first page of each. */
function showFeed(category: string) {
  const list = { current: { scrollToOffset: jest.fn() } };
  const { result, unmount } = renderHook(
    () => {
      const feed = useFeed(FOLLOWING, category);
      usePrefetchFeedImages(feed.pages);
      return { ...feed, refresh: useFeedRefresh(feedQueryKey(FOLLOWING, category), list) };
    },
    { wrapper },
  );
  const shown = () => result.current.pages?.flatMap((page) => page.posts) ?? [];
  const ids = () => shown().map(({ id }) => id);
  const scrollOn = async () => {
    const last = ids().at(-1);
    await act(() => result.current.fetchNextPage());
    await waitFor(() => {
      expect(result.current.isFetchingNextPage).toBe(false);
      expect(ids().at(-1)).not.toBe(last);
    });
  };
  return { unmount, list, feed: () => result.current, shown, ids, scrollOn };
}

test('of a long feed eight pages stay, with the categories that only the first one named', async () => {
  const { feed, shown, ids, list, scrollOn } = showFeed('long');
  await waitFor(() => expect(shown()).toHaveLength(2));
  for (let count = 2; count <= 8; count++) await scrollOn();
  const before = shown();
  expect(before).toHaveLength(16);

  await scrollOn();
  await waitFor(() => expect(ids()).toEqual(posts.slice(2, 18).map(({ id }) => id)));
  const after = shown();
  after.slice(0, 14).forEach((post, at) => expect(post).toBe(before[at + 2]));
  expect(feed().pages?.[0]?.categories).toEqual(CATEGORIES);
  const photos = after.slice(-2).map(({ images: [photo] }) => postImageUrl(photo!.id, photo!.photoBlobId));
  await waitFor(() => expect(prefetchPhotos).toHaveBeenLastCalledWith(photos));

  execute.mockClear();
  await act(() => feed().refresh());
  expect(cursors()).toEqual([null]);
  await waitFor(() => expect(ids()).toEqual(['1', '2']));
  expect(list.current.scrollToOffset).toHaveBeenCalledWith({ offset: 0, animated: false });
});

test('the short last page of a long feed takes none away above the reader', async () => {
  posts = posts.slice(0, 17);
  const { shown, scrollOn } = showFeed('short');
  await waitFor(() => expect(shown()).toHaveLength(2));
  for (let count = 2; count <= 9; count++) await scrollOn();
  await act(() => new Promise((drawn) => setTimeout(drawn, 10)));
  expect(shown()).toHaveLength(17);
});

test('a refresh of a feed that was read to its end takes away none of its first posts', async () => {
  posts = posts.slice(0, 18);
  const { shown, ids, scrollOn } = showFeed('end');
  await waitFor(() => expect(shown()).toHaveLength(2));
  for (let count = 2; count <= 9; count++) await scrollOn();
  posts = [feedPost('new'), ...posts];
  await act(() => client.refetchQueries({ queryKey: ['feed'] }));
  await act(() => new Promise((drawn) => setTimeout(drawn, 10)));
  expect(ids().slice(0, 3)).toEqual(['new', '1', '2']);
});

test('only what changed is a new object, after a like and after a refresh that brings a new post', async () => {
  const { shown, ids, scrollOn } = showFeed('changes');
  await waitFor(() => expect(shown()).toHaveLength(2));
  await scrollOn();
  const before = shown();

  act(() => usePostInteractionsStore.getState().setLike('2', true));
  const liked = shown();
  expect(liked[1]).toMatchObject({ id: '2', likedByMe: true, likeCount: 1 });
  expect(liked.map((post, at) => post === before[at])).toEqual([true, false, true, true]);

  posts = [feedPost('new'), ...posts];
  await act(() => client.refetchQueries({ queryKey: ['feed'] }));
  await waitFor(() => expect(ids()).toEqual(['new', '1', '2', '3']));
  expect(shown().map((post, at) => post === liked[at - 1])).toEqual([false, true, true, true]);
});

test('a refresh reads on until the post that is being read is there again', async () => {
  const { ids, scrollOn } = showFeed('read');
  await waitFor(() => expect(ids()).toHaveLength(2));
  await scrollOn();
  const state = { scroll: 900, data: posts, end: 3 };
  const { unmount } = renderHook(() =>
    useReadPosts({ current: { getState: () => state as never, anchorVisibleContent: () => undefined } }),
  );
  posts = [feedPost('new 1'), feedPost('new 2'), feedPost('new 3'), ...posts];
  await act(() => client.refetchQueries({ queryKey: ['feed'] }));
  await waitFor(() => expect(ids()).toEqual(['new 1', 'new 2', 'new 3', '1', '2', '3', '4', '5']));
  unmount();
});

test('the next start shows what was liked after the first page was stored', async () => {
  const first = showFeed('liked');
  await waitFor(() => expect(first.shown()).toHaveLength(2));
  act(() => usePostInteractionsStore.getState().setLike('2', true));
  await keepInteractions('2');
  first.unmount();
  client.clear();
  act(() => usePostInteractionsStore.getState().reset());

  network = new Promise(() => {});
  const { shown } = showFeed('liked');
  await waitFor(() => expect(shown()[1]).toMatchObject({ id: '2', likedByMe: true, likeCount: 1 }));
});

test('a page of muted companies is not the end of the feed', async () => {
  posts = posts.map((post, at) => ({ ...post, companyId: at < 5 ? 'muted' : 'lumen' }));
  act(() => useModerationStore.getState().setMuted('muted', true));
  const { feed, ids } = showFeed('muted');
  await waitFor(() => expect(feed().isPending).toBe(false));
  expect(ids()).toEqual(['6']);
  expect(cursors()).toEqual([null, '2', '4']);
});

test('a window is filled page by page, after a refresh that is under way, and after a failure when people ask', async () => {
  const WINDOW = 600;
  const { result } = renderHook(
    () => {
      const feed = useFeed(FOLLOWING, 'window');
      const list = useNextPages(feed, () => {});
      const ids = feed.pages?.flatMap((page) => page.posts.map(({ id }) => id)) ?? [];
      return { feed, list, ids };
    },
    { wrapper },
  );
  const draw = () => act(() => result.current.list.onContentSizeChange(390, result.current.ids.length * 300));
  await waitFor(() => expect(result.current.ids).toHaveLength(2));

  let answer = () => {};
  network = new Promise((resolve) => (answer = resolve));
  posts = [feedPost('new'), ...posts];
  act(() => void client.refetchQueries({ queryKey: ['feed'] }));
  draw();
  act(() => result.current.list.onLayout({ nativeEvent: { layout: { height: WINDOW } } } as never));
  await act(async () => answer());
  await waitFor(() => expect(result.current.ids).toEqual(['new', '1', '2', '3']));
  draw();

  const scroll = (y: number) => {
    const contentSize = { height: result.current.ids.length * 300 };
    const nativeEvent = { contentOffset: { y }, contentSize, layoutMeasurement: { height: WINDOW } };
    act(() => result.current.list.onScroll({ nativeEvent } as never));
  };
  execute.mockClear();
  scroll(200);
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(execute).not.toHaveBeenCalled();
  network = Promise.reject(new Error('offline'));
  network.catch(() => {});
  scroll(400);
  await waitFor(() => expect(result.current.feed.isFetchNextPageError).toBe(true));
  network = Promise.resolve();
  scroll(600);
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(result.current.ids).toHaveLength(4);
  await act(async () => void result.current.feed.fetchNextPage());
  await waitFor(() => expect(result.current.ids).toHaveLength(6));
});
