import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { CompanyProfile } from '#/modules/company-profile';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ProfileHeaderProps {
  profile: CompanyProfile;
  isLocked: boolean;
  isMuted: boolean;
  /** Of all posts, for the company itself. */
  likeCount?: number;
  /** Left out when there are no stories. */
  onPlayStories?: () => void;
}

export function ProfileHeader(props: ProfileHeaderProps) {
  const { profile, isLocked, isMuted, likeCount, onPlayStories } = props;
  const t = useT();
  const styles = useStyles();
  const { textMuted } = useColors();
  const { id: companyId, name, description, address, followerCount, profilePhotoBlobId: blobId } = profile;
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <Pressable
          aria-label={name}
          role={onPlayStories ? 'button' : 'none'}
          disabled={!onPlayStories}
          onPress={onPlayStories}
          style={[styles.ring, onPlayStories && styles.activeRing]}
          testID="company-profile-avatar"
        >
          <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={84} />
        </Pressable>
        <Counter
          value={isLocked ? '—' : followerCount}
          label={t(followerCount === 1 ? 'quorvane.company.follower' : 'quorvane.company.followers')}
        />
        {likeCount !== undefined && <Counter value={likeCount} label={t('quorvane.settings.stats-likes')} />}
      </View>
      <View style={styles.bio}>
        <AppText variant="title">{name}</AppText>
        {isMuted && (
          <AppText variant="small" tone="secondary" testID="company-profile-muted">
            {t('quorvane.moderation.profile-muted')}
          </AppText>
        )}
        {description !== '' && <AppText tone="body">{description}</AppText>}
        {address ? (
          <View style={styles.address} testID="company-profile-address">
            <Ionicons aria-hidden name="location-outline" size={16} color={textMuted} />
            <AppText variant="small" tone="secondary" style={styles.addressText}>
              {address}
            </AppText>
          </View>
        ) : null}
      </View>
    </View>
  );
}

function Counter({ value, label }: { value: number | string; label: string }) {
  const styles = useStyles();
  return (
    <View style={styles.counter}>
      <AppText variant="title">{value}</AppText>
      <AppText variant="small" tone="secondary">
        {label}
      </AppText>
    </View>
  );
}

const useStyles = makeStyles(({ like }) => ({
  header: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
  top: { flexDirection: 'row', alignItems: 'center' },
  // Around the photo, which begins where the texts do.
  ring: { marginLeft: -6, padding: 3, borderWidth: 3, borderRadius: radii.pill, borderColor: 'transparent' },
  activeRing: { borderColor: like },
  counter: { flex: 1, alignItems: 'center' },
  bio: { gap: spacing.xs },
  address: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  addressText: { flexShrink: 1 },
}));
