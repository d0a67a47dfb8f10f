import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useAccountsStore, useActiveAccountView } from '#/modules/accounts';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { AccountSwitcherSheet } from './account-switcher-sheet';

/** The name of the active account; whoever works for a company switches the account here. */
export function AccountSwitcherTitle() {
  const t = useT();
  const colors = useColors();
  const { name } = useActiveAccountView();
  // Without a network the companies may be unknown; the way out of the one that is active isn't.
  const canSwitch = useAccountsStore(
    ({ companies, active }) => companies.length > 0 || active.kind === 'company',
  );
  const reloadFailed = useAccountsStore((state) => state.reloadFailed);
  const [isOpen, setOpen] = useState(false);
  const isFocused = useIsFocused();
  // Without the list, whoever has a company sees no way to it.
  useEffect(() => {
    if (isFocused || isOpen) reloadFailed();
  }, [isFocused, isOpen, reloadFailed]);
  return (
    <View role="heading" style={styles.heading}>
      <Pressable
        role={canSwitch ? 'button' : 'none'}
        aria-label={canSwitch ? t('quorvane.accounts.switch') : undefined}
        disabled={!canSwitch}
        onPress={() => setOpen(true)}
        testID="profile-account-title"
        style={styles.title}
      >
        <AppText
          variant="display"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={styles.name}
        >
          {name}
        </AppText>
        {canSwitch && <Ionicons name="chevron-down" size={22} color={colors.text} />}
      </Pressable>
      <AccountSwitcherSheet visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexShrink: 1 },
  title: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 44,
    borderRadius: radii.sm,
  },
  name: { flexShrink: 1 },
});
