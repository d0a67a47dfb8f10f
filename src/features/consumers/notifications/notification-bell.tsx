import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

import { useUnreadNotificationCount } from './use-notifications';

const SIZE = 26;

/** Opens the inbox, and shows how much in it is unread. */
export function NotificationBell() {
  const t = useT();
  const router = useRouter();
  const styles = useStyles();
  const { data: count } = useUnreadNotificationCount();
  return (
    <View style={styles.bell}>
      <IconButton
        icon="notifications-outline"
        size={SIZE}
        label={t('quorvane.notifications.title')}
        onPress={() => router.push('/notificaciones')}
        testID="notifications-bell"
      />
      {count > 0 && (
        <View style={styles.badge}>
          <Text maxFontSizeMultiplier={1} style={styles.count}>
            {count > 9 ? '9+' : count}
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  bell: { width: SIZE },
  badge: {
    position: 'absolute',
    top: -6,
    right: -8,
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: colors.bg,
    backgroundColor: colors.like,
    pointerEvents: 'none',
  },
  count: { fontSize: 10, lineHeight: 14, fontWeight: '700', color: colors.onMedia },
}));
