import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { categoryLabel, type FeedCategory } from '#/modules/posts';
import { Notice } from '#/ui/kit/notice';
import { TextButton } from '#/ui/kit/text-button';

interface NoPostsProps {
  /** The one that was chosen. */
  category: FeedCategory | undefined;
  followsNobody: boolean;
  onSeeAll: () => void;
}

export function NoPosts({ category, followsNobody, onSeeAll }: NoPostsProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  if (category) {
    const name = categoryLabel(category, language);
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
  return (
    <Notice
      icon="images-outline"
      text={t(followsNobody ? 'quorvane.home.no-following' : 'quorvane.home.no-posts')}
      testID="feed-empty"
    >
      <TextButton title={t('quorvane.home.discover')} onPress={() => router.navigate('/discover')} />
    </Notice>
  );
}
