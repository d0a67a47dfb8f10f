import { useT } from '#/core/texts/use-t';
import { NoPostsInCategory } from '#/features/shared/feed/no-posts-in-category';
import { Notice } from '#/ui/kit/notice';

import type { useDiscover } from './use-discover';

interface NothingFoundProps {
  results: ReturnType<typeof useDiscover>['results'];
  onSeeAll: () => void;
  onRetry: () => unknown;
}

/** Stands in place of the posts when there are none. */
export function NothingFound({ results, onSeeAll, onRetry }: NothingFoundProps) {
  const { feed, query, categories, categoryId, matches } = results;
  const t = useT();
  if (feed.isError) return <Notice onRetry={onRetry} />;
  const category = categories.find(({ id }) => id === categoryId);
  if (category) return <NoPostsInCategory category={category} onSeeAll={onSeeAll} />;
  // The companies that were found stand above.
  if (query && matches.length > 0) return null;
  return (
    <Notice
      icon={query ? 'search-outline' : 'images-outline'}
      text={t(query ? 'quorvane.discover.no-results' : 'quorvane.discover.no-posts')}
      testID="feed-empty"
    />
  );
}
