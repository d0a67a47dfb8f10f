import { InfiniteQueryObserver } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';

import { localDatabase } from '#/core/database/local-database';
import { buildId } from '#/platform/build-id';
import { engineOf } from '#/platform/database.node';

import { feedFirstPagePersister, gcFeedFirstPages } from './feed-first-pages';
import { queryClient } from './query-client';

const SECOND = 1000;
const WEEK = 7 * 24 * 60 * 60 * SECOND;
const NOW = Date.parse('2026-03-01T09:00:00Z');
const engine = () => engineOf('quorvane.db');
const storedRows = () =>
  engine().all('SELECT key, value FROM query_cache ORDER BY key') as { key: string; value: string }[];

function storePage(key: string, ageMs: number, buster = buildId) {
  const value = { buster, dataUpdatedAt: NOW - ageMs, data: { pages: ['stored'], pageParams: [null] } };
  engine().run('INSERT INTO query_cache VALUES (?, ?)', [key, JSON.stringify(value)]);
}

beforeAll(localDatabase);
beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  engine().exec('DELETE FROM query_cache');
});
afterEach(() => {
  queryClient.clear();
  jest.restoreAllMocks();
});

test.each([
  ['a second old is shown and fetched again', SECOND, 'stored'],
  ['a week old is still shown', WEEK, 'stored'],
  ['older than a week is not shown', WEEK + 1, 'new 1'],
])('a stored first page: %s', async (_, ageMs, first) => {
  storePage('feed-page1-["feed"]', ageMs);
  const { observer, shown, stop } = observeFeed();
  await waitFor(() => {
    expect([shown[0], shown.at(-1)]).toEqual([[first], ['new 1']]);
    expect(observer.getCurrentResult()).toMatchObject({ dataUpdatedAt: NOW, isFetching: false });
  });
  stop();
});

test('a first page that another build stored is not shown', async () => {
  storePage('feed-page1-["feed"]', SECOND, 'earlier');
  const { shown, stop } = observeFeed();
  await waitFor(() => expect(shown).toEqual([['new 1']]));
  stop();
});

test('only the first page of a feed is stored, however far it was scrolled', async () => {
  const { observer, shown, stop } = observeFeed();
  await waitFor(() => expect(shown).toEqual([['new 1']]));
  jest.mocked(Date.now).mockReturnValue(NOW + SECOND);
  await observer.fetchNextPage();
  await waitFor(() => {
    expect(shown.at(-1)).toEqual(['new 1', 'new 2']);
    expect(storedRows().map(({ key, value }) => [key, JSON.parse(value)])).toEqual([
      [
        'feed-page1-["feed"]',
        { buster: buildId, dataUpdatedAt: NOW + SECOND, data: { pages: ['new 1'], pageParams: [null] } },
      ],
    ]);
  });
  stop();
});

test('cleaning keeps the newest twenty first pages of the last week, and everything else', async () => {
  for (let i = 1; i <= 22; i++) storePage(`feed-page1-${String(i).padStart(2, '0')}`, i * SECOND);
  storePage('feed-page1-old', WEEK + 1);
  storePage('tanstack-query-["profile"]', WEEK + 1);
  engine().run("INSERT INTO query_cache VALUES ('feed-page1-broken', '{')");

  expect(await gcFeedFirstPages()).toBe(4);
  const keys = storedRows().map((row) => row.key);
  expect(keys).toHaveLength(21);
  expect(keys.slice(-2)).toEqual(['feed-page1-20', 'tanstack-query-["profile"]']);
});

/** A screen that shows the feed. */
function observeFeed() {
  const observer = new InfiniteQueryObserver(queryClient, {
    queryKey: ['feed'],
    queryFn: async ({ pageParam }) => `new ${pageParam ?? 1}`,
    initialPageParam: null as number | null,
    getNextPageParam: (_last, pages) => pages.length + 1,
    persister: feedFirstPagePersister,
  });
  const shown: string[][] = [];
  const stop = observer.subscribe(({ data }) => {
    if (data) shown.push(data.pages);
  });
  return { observer, shown, stop };
}
