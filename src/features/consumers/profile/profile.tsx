import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { NotificationBell } from '#/features/consumers/notifications/notification-bell';
import { AccountSwitcherTitle } from '#/features/shared/account/account-switcher-title';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { PersonalProfileView } from './personal-profile-view';

/** The consumer's own page. */
export function Profile() {
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(t('quorvane.tabs.profile'));
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <PersonalProfileView
        topBar={
          <View style={styles.topBar}>
            <AccountSwitcherTitle />
            <NotificationBell />
          </View>
        }
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  topBar: {
    width: '100%',
    // As wide as the column below it.
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
}));
