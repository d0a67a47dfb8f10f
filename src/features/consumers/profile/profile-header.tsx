import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { ButtonRow } from '#/ui/business/button-row';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useMyCity } from './use-my-city';

interface ProfileHeaderProps {
  /** Null as long as it isn't known. */
  counts: Record<'saved' | 'following' | 'visits', number | null>;
}

/** Who the consumer is, and where they change that. */
export function ProfileHeader({ counts }: ProfileHeaderProps) {
  const t = useT();
  const colors = useColors();
  const router = useRouter();
  const name = useSessionStore(({ clientName }) => clientName) ?? '';
  const { data: city } = useMyCity();
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <AccountAvatar photo={null} name={name} size={84} />
        <Counter count={counts.saved} label="quorvane.profile.count-saved" />
        <Counter count={counts.following} label="quorvane.profile.count-following" />
        <Counter count={counts.visits} label="quorvane.profile.count-visits" />
      </View>
      <View>
        <AppText bold>{name}</AppText>
        {city && (
          <View style={styles.city}>
            <Ionicons name="location-outline" size={14} color={colors.textSecondary} />
            <AppText variant="small" tone="secondary">
              {city}
            </AppText>
          </View>
        )}
      </View>
      <ButtonRow wraps>
        <Button
          title={t('quorvane.company.edit-profile')}
          variant="secondary"
          onPress={() => router.push('/edit-profile')}
          style={styles.button}
          testID="personal-profile-edit"
        />
        <Button
          title={t('quorvane.settings.title')}
          icon={<Ionicons name="settings-outline" size={18} color={colors.text} />}
          variant="secondary"
          onPress={() => router.push('/settings')}
          style={styles.button}
          testID="personal-profile-settings"
        />
      </ButtonRow>
    </View>
  );
}

function Counter({ count, label }: { count: number | null; label: TranslationKey }) {
  const t = useT();
  return (
    <View accessible style={styles.counter}>
      <AppText variant="heading">{count ?? '—'}</AppText>
      <AppText variant="small" tone="secondary" numberOfLines={1}>
        {t(label)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  counter: { flex: 1, alignItems: 'center' },
  city: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  button: { minHeight: 44, paddingHorizontal: spacing.sm, paddingVertical: spacing.sm },
});
