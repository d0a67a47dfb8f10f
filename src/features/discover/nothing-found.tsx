import { useLanguage, useT } from '#/core/texts/use-t';
import { categoryLabel } from '#/modules/posts';
import { Notice } from '#/ui/kit/notice';
import { TextButton } from '#/ui/kit/text-button';

import type { useDiscover } from './use-discover';

interface NothingFoundProps {
  results: ReturnType<typeof useDiscover>['results'];
  categoryId: string | null;
  onSeeAll: () => void;
  onRetry: () => unknown;
}

/** Stands in place of the posts when there are none. */
export function NothingFound({ results, categoryId, onSeeAll, onRetry }: NothingFoundProps) {
  const { feed, query, categories, matches } = results;
  const t = useT();
  const language = useLanguage();
  if (feed.isError) return <Notice onRetry={onRetry} />;
  const category = categories.find(({ id }) => id === categoryId);
  if (category) {
    return (
      <Notice
        icon="images-outline"
        text={t('quorvane.feed.empty-category', { name: categoryLabel(category, language) })}
        testID="feed-empty-category"
      >
        <TextButton title={t('quorvane.feed.see-all')} onPress={onSeeAll} testID="feed-see-all" />
      </Notice>
    );
  }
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
