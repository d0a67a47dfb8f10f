import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NotificationBell } from '#/features/consumers/notifications/notification-bell';
import { AppText } from '#/ui/kit/app-text';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { spacing } from '#/ui/theme/scales';

export function HomeBar() {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: insets.top }]}>
      <AppText role="heading" variant="heading">
        Quorvane
      </AppText>
      <NotificationBell />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    // As wide as the posts below it.
    maxWidth: FORM_MAX_WIDTH,
    height: 52,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
  },
});
