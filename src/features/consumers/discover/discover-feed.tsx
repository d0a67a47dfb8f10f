import type { LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { CategoryChips } from '#/features/shared/feed/category-chips';
import { PostFeedList } from '#/features/shared/feed/post-list/post-feed-list';
import { feedQueryKey } from '#/queries/feed/feed-query-key';
import { useFeedRefresh } from '#/queries/feed/use-feed-refresh';
import { usePrefetchFeedImages } from '#/queries/feed/use-prefetch-feed-images';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';

import { CompanyStrip } from './company-strip';
import { useRequestLocation } from './geo-cell';
import { GlobalFeedNotice } from './global-feed-notice';
import { NothingFound } from './nothing-found';
import type { useDiscover } from './use-discover';
import { useNearbyCompanies } from './use-nearby-companies';

interface DiscoverFeedProps {
  discovery: ReturnType<typeof useDiscover>;
  /** Null: all categories. */
  onCategory: (id: string | null) => void;
}

/** The posts that there are to discover, below the companies to which they belong. */
export function DiscoverFeed({ discovery, onCategory }: DiscoverFeedProps) {
  const { resolution, cell, radiusKm: km = '', mode, results } = discovery;
  const { scope, query, feed, categories, categoryId, matches } = results;
  const t = useT();
  const list = useRef<LegendListRef>(null);
  const { mutate: requestLocation, isPending: isRequesting } = useRequestLocation();
  const nearby = useNearbyCompanies(query ? null : cell);
  const refreshFeed = useFeedRefresh(feedQueryKey(scope, categoryId), list);
  const refresh = () => Promise.all([refreshFeed(), nearby.refetch()]);
  usePrefetchFeedImages(feed.pages);

  const scrollToTop = () => void list.current?.scrollToOffset({ offset: 0, animated: false });
  useEffect(scrollToTop, [query]);
  const choose = (id: string | null) => {
    onCategory(id);
    scrollToTop();
  };

  const isNearby = mode === 'nearby';
  // Where there are posts there are companies: their row has its room before they are known.
  const hasNearby = nearby.data ? nearby.data.length > 0 : !nearby.isError && !feed.isPending;
  return (
    <>
      <View style={styles.categories}>
        <CategoryChips
          categories={results.isPending && categories.length === 0 ? undefined : categories}
          selectedId={categoryId}
          onSelect={choose}
        />
      </View>
      <PostFeedList
        listRef={list}
        posts={feed.pages?.flatMap(({ posts }) => posts) ?? []}
        loading={feed.isPending}
        pages={feed}
        onRefresh={refresh}
        header={
          <>
            {!isNearby && (
              <GlobalFeedNotice
                reason={mode === 'global-no-location' ? 'no-location' : 'nothing-nearby'}
                resolution={resolution}
                km={km}
                onRequest={requestLocation}
                requesting={isRequesting}
              />
            )}
            {query && matches.length > 0 && (
              <CompanyStrip
                title={t('quorvane.discover.matches')}
                companies={matches}
                testID="discover-result"
              />
            )}
            {!query && isNearby && hasNearby && (
              <CompanyStrip title={t('quorvane.discover.nearby', { km })} companies={nearby.data} />
            )}
          </>
        }
        empty={<NothingFound results={results} onSeeAll={() => choose(null)} onRetry={refresh} />}
        testID="feed-list"
      />
    </>
  );
}

const styles = StyleSheet.create({
  categories: { width: '100%', maxWidth: FORM_MAX_WIDTH, alignSelf: 'center' },
});
