import { useLanguage, useT } from '#/core/texts/use-t';
import { categoryLabel, type FeedCategory } from '#/modules/feed';
import { Notice } from '#/ui/kit/notice';
import { TextButton } from '#/ui/kit/text-button';

interface NoPostsInCategoryProps {
  category: FeedCategory;
  onSeeAll: () => void;
}

/** Stands in place of a feed's posts when there are none of the chosen category. */
export function NoPostsInCategory({ category, onSeeAll }: NoPostsInCategoryProps) {
  const t = useT();
  const name = categoryLabel(category, useLanguage());
  return (
    <Notice
      icon="images-outline"
      text={t('quorvane.feed.empty-category', { name })}
      testID="feed-empty-category"
    >
      <TextButton title={t('quorvane.feed.see-all')} onPress={onSeeAll} testID="feed-see-all" />
    </Notice>
  );
}
