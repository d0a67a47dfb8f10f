/*
 * Shows the company's follower count, the number of its posts and their likes, and below them the
 * posts with the most likes. Followers come straight from the profile, while the other figures are
 * added up from the pages of posts loaded so far, so they can grow as more pages arrive.
 */
import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { CompanyProfile } from '#/modules/company-profile';
import { useCompanyPosts } from '#/queries/feed/use-company-posts';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { Stat, StatGrid } from '#/ui/business/stat';
import { AppText } from '#/ui/kit/app-text';
import { useColors } from '#/ui/theme/use-colors';

const MOST_LIKED = 3;

/** Counts what is loaded of the company's posts. */
export function CompanyStats({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const { like } = useColors();
  const { pages } = useCompanyPosts(profile);
  const posts = pages.flatMap((page) => page.posts);
  const likes = posts.reduce((sum, { likeCount }) => sum + likeCount, 0);
  // Tells unknown from none: without a loaded page it gives a dash, and with a loaded page that
  // holds no posts it gives 0.
  const figure = (count: number) => (pages.length > 0 ? String(count) : '—');
  // Sorts a copy, as sort reorders the array it is called on. Likes of 5, 0, 9 and 2 add up to 16
  // above and leave 9, 5 and 2 here. Equal counts keep their loaded order.
  const mostLiked = [...posts].sort((a, b) => b.likeCount - a.likeCount).slice(0, MOST_LIKED);
  return (
    <>
      <BusinessCard title={t('quorvane.settings.stats')}>
        <StatGrid>
          <Stat third label={t('quorvane.settings.stats-followers')} value={String(profile.followerCount)} />
          <Stat third label={t('quorvane.settings.stats-posts')} value={figure(posts.length)} />
          <Stat third label={t('quorvane.settings.stats-likes')} value={figure(likes)} />
        </StatGrid>
      </BusinessCard>
      {mostLiked.length > 0 && (
        <BusinessCard rows title={t('quorvane.settings.top-posts')}>
          {mostLiked.map(({ id, caption, likeCount }) => (
            <BusinessRow
              key={id}
              bold={false}
              title={caption || t('quorvane.common.no-caption')}
              titleLines={1}
              right={
                <>
                  <Ionicons aria-hidden name="heart" size={16} color={like} />
                  <AppText bold>{likeCount}</AppText>
                </>
              }
            />
          ))}
        </BusinessCard>
      )}
    </>
  );
}
