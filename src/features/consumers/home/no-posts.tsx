import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { NoPostsInCategory } from '#/features/shared/feed/no-posts-in-category';
import type { FeedCategory } from '#/modules/feed';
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
  const router = useRouter();
  if (category) return <NoPostsInCategory category={category} onSeeAll={onSeeAll} />;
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
