import { router } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useOpenModeration } from '#/features/shared/feed/post-card/use-open-moderation';
import type { CompanyProfile } from '#/modules/company-profile';
import { useFollowedCompanyIds, useToggleFollowCompany } from '#/queries/follows/followed-company-ids';
import { useUnfollow } from '#/queries/follows/use-unfollow';
import { companyGreeting, openWhatsApp } from '#/ui/format/whatsapp';

import { ProfileAction } from './profile-action';
import { useFollowRequest } from './use-follow-request';

/** What a consumer can do with a company. */
export function ProfileActions({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const openModeration = useOpenModeration();
  const { id: companyId, name, slug, canTakeBookings, canViewPosts, contactWhatsApp } = profile;
  return (
    <>
      {canTakeBookings && (
        <ProfileAction
          look="primary"
          icon="calendar-outline"
          title={t('quorvane.company.book')}
          onPress={() => router.push({ pathname: '/agendar/[slug]', params: { slug } })}
          testID="company-profile-book"
        />
      )}
      {canViewPosts ? <FollowButton profile={profile} /> : <RequestButton profile={profile} />}
      <ProfileAction
        icon="ellipsis-horizontal"
        aria-label={t('quorvane.common.more-options')}
        onPress={() => openModeration({ kind: 'company', companyId, companyName: name })}
        testID="company-profile-moderate"
      />
      {contactWhatsApp ? (
        <ProfileAction
          look="whatsApp"
          icon="logo-whatsapp"
          title={canTakeBookings ? undefined : t('quorvane.common.whatsapp')}
          aria-label={t('quorvane.company.whatsapp-a11y', { name })}
          onPress={() => openWhatsApp(contactWhatsApp, companyGreeting(name))}
          testID="company-profile-whatsapp"
        />
      ) : null}
    </>
  );
}

function FollowButton({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const { id: companyId, canTakeBookings, followStatus } = profile;
  const { data: followedIds } = useFollowedCompanyIds();
  const { mutate: toggleFollow, isPending } = useToggleFollowCompany();
  const unfollow = useUnfollow();
  const isFollowed = followedIds ? followedIds.includes(companyId) : followStatus === 'accepted';
  return (
    <ProfileAction
      // Where people can book, only that is in colour.
      look={isFollowed || canTakeBookings ? 'plain' : 'emphasised'}
      title={t(isFollowed ? 'quorvane.company.following' : 'quorvane.company.follow')}
      disabled={isPending}
      onPress={() =>
        isFollowed
          ? unfollow(profile, () => toggleFollow({ companyId, follow: false }))
          : toggleFollow({ companyId, follow: true })
      }
      testID="company-profile-follow"
    />
  );
}

/** In place of the follow button, for a company that has to let people in. */
function RequestButton({ profile: { id: companyId, slug, followStatus } }: { profile: CompanyProfile }) {
  const t = useT();
  const { mutate: requestFollow, isPending } = useFollowRequest(slug);
  const isRequested = followStatus === 'pending';
  return (
    <ProfileAction
      look={isRequested ? 'plain' : 'emphasised'}
      title={t(isRequested ? 'quorvane.company.follow-requested' : 'quorvane.company.request-follow')}
      selected={isRequested}
      disabled={isPending}
      onPress={() => requestFollow({ companyId, request: !isRequested })}
      testID="company-profile-request-follow"
    />
  );
}
