import Ionicons from '@expo/vector-icons/Ionicons';
import { router } from 'expo-router';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useOpenModeration } from '#/features/feed/post-card/use-open-moderation';
import { useFollowedCompanyIds, useToggleFollowCompany } from '#/features/follows/followed-company-ids';
import type { CompanyProfile } from '#/modules/company-profile';
import { companyGreeting, openWhatsApp } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { Pressable, type PressableProps } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import type { Palette } from '#/ui/theme/palette';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useFollowRequest } from './use-follow-request';

/** What a consumer can do with a company. */
export function ProfileActions({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const styles = useStyles();
  const openModeration = useOpenModeration();
  const { id: companyId, name, slug, canTakeBookings, canViewPosts, contactWhatsApp } = profile;
  return (
    <View style={styles.actions}>
      {canTakeBookings && (
        <Action
          look="primary"
          icon="calendar-outline"
          title={t('quorvane.company.book')}
          onPress={() => router.push({ pathname: '/agendar/[slug]', params: { slug } })}
          testID="company-profile-book"
        />
      )}
      {canViewPosts ? <FollowButton profile={profile} /> : <RequestButton profile={profile} />}
      <Action
        icon="ellipsis-horizontal"
        aria-label={t('quorvane.common.more-options')}
        onPress={() => openModeration({ kind: 'company', companyId, companyName: name })}
        testID="company-profile-moderate"
      />
      {contactWhatsApp ? (
        <Action
          look="whatsApp"
          icon="logo-whatsapp"
          title={canTakeBookings ? undefined : t('quorvane.common.whatsapp')}
          aria-label={t('quorvane.company.whatsapp-a11y', { name })}
          onPress={() => openWhatsApp(contactWhatsApp, companyGreeting(name))}
          testID="company-profile-whatsapp"
        />
      ) : null}
    </View>
  );
}

function FollowButton({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const { id: companyId, canTakeBookings, followStatus } = profile;
  const { data: followedIds } = useFollowedCompanyIds();
  const { mutate: toggleFollow, isPending } = useToggleFollowCompany();
  const isFollowed = followedIds ? followedIds.includes(companyId) : followStatus === 'accepted';
  return (
    <Action
      // Where people can book, only that is in colour.
      look={isFollowed || canTakeBookings ? 'plain' : 'emphasised'}
      title={t(isFollowed ? 'quorvane.company.following' : 'quorvane.company.follow')}
      disabled={isPending}
      onPress={() => toggleFollow({ companyId, follow: !isFollowed })}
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
    <Action
      look={isRequested ? 'plain' : 'emphasised'}
      title={t(isRequested ? 'quorvane.company.follow-requested' : 'quorvane.company.request-follow')}
      selected={isRequested}
      disabled={isPending}
      onPress={() => requestFollow({ companyId, request: !isRequested })}
      testID="company-profile-request-follow"
    />
  );
}

interface ActionProps extends PressableProps {
  look?: keyof typeof contentColors;
  icon?: ComponentProps<typeof Ionicons>['name'];
  /** Without one, the button is no wider than its icon needs. */
  title?: string;
}

function Action({ look = 'plain', icon, title, ...pressable }: ActionProps) {
  const styles = useStyles();
  const color = useColors()[contentColors[look]];
  return (
    <Pressable {...pressable} style={[styles.action, title !== undefined && styles.titled, styles[look]]}>
      {icon && <Ionicons name={icon} size={20} color={color} />}
      {title !== undefined && (
        <AppText bold numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </AppText>
      )}
    </Pressable>
  );
}

const contentColors = {
  plain: 'text',
  primary: 'onPrimary',
  emphasised: 'onMedia',
  whatsApp: 'success',
} satisfies Record<string, keyof Palette>;

const useStyles = makeStyles((colors) => ({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.lg },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
  },
  titled: { flexGrow: 1 },
  title: { flexShrink: 1 },
  plain: { backgroundColor: colors.surfaceAlt },
  primary: { backgroundColor: colors.primary },
  emphasised: { backgroundColor: colors.link },
  whatsApp: { backgroundColor: colors.successSoft },
}));
