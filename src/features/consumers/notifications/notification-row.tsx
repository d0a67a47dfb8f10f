import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { askToCancelVisit } from '#/features/consumers/visits/visit-alerts';
import type { InboxNotification } from '#/modules/notifications';
import { timeAgo } from '#/ui/format/time-ago';
import { useNow } from '#/ui/format/use-now';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { actionStateLabelKey } from './action-state-label-key';
import { notificationIcon, notificationToneColor } from './notification-icon';

const BODY_LINES = 3;
const ICON_SIZE = 44;

interface NotificationRowProps {
  notification: InboxNotification;
  /** When the inbox was opened. */
  wasUnread: boolean;
  /** An answer is on its way. */
  busy: boolean;
  /** Left out when the notification leads nowhere. */
  onPress?: () => void;
  onConfirm: () => void;
  onCancel: () => void;
}

export function NotificationRow(props: NotificationRowProps) {
  const { notification, wasUnread, busy, onPress, onConfirm, onCancel } = props;
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const time = timeAgo(notification.createdAt, useNow(), useLanguage());
  const { id, type, title, body, actionState } = notification;
  const { name: icon, tone } = notificationIcon(type);
  const color = notificationToneColor(colors, tone);
  const isOffer = type === 'WaitlistOffer';
  const stateKey = actionStateLabelKey(notification);
  return (
    <View style={[styles.row, wasUnread && styles.unread]}>
      <Pressable
        role={onPress ? 'button' : 'none'}
        disabled={!onPress}
        onPress={onPress}
        testID={`notification-${id}`}
        style={styles.message}
      >
        <View aria-hidden style={[styles.icon, { backgroundColor: `${color}1A` }]}>
          <Ionicons name={icon} size={22} color={color} />
        </View>
        <View style={styles.texts}>
          <AppText bold>{title}</AppText>
          <AppText variant="small" tone="body" numberOfLines={BODY_LINES}>
            {/* A blank line would take the place of the last words. */}
            {body.replace(/\s+/g, ' ')}
          </AppText>
          <AppText variant="caption" tone="tertiary">
            {time}
          </AppText>
          {stateKey && (
            <AppText variant="small" bold tone={actionState === 'confirmed' ? 'success' : 'muted'}>
              {t(stateKey)}
            </AppText>
          )}
        </View>
      </Pressable>
      {actionState === 'pending' && (
        // Beside what is pressed to open the row: screen readers and browsers know no button within a button.
        <View style={styles.actions}>
          {busy ? (
            <Loading afterMs={0} />
          ) : (
            <>
              <Button
                title={t(isOffer ? 'quorvane.waitlist.take' : 'quorvane.common.confirm')}
                onPress={onConfirm}
                testID={`notification-confirm-${id}`}
                style={styles.action}
              />
              <Button
                variant={isOffer ? 'secondary' : 'dangerOutline'}
                title={t(isOffer ? 'quorvane.waitlist.wait-other' : 'quorvane.common.cancel')}
                onPress={() => (isOffer ? onCancel() : askToCancelVisit(onCancel))}
                testID={`notification-cancel-${id}`}
                style={styles.action}
              />
            </>
          )}
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
  unread: { backgroundColor: colors.infoSoft },
  message: { flexDirection: 'row', gap: spacing.md, padding: spacing.lg, borderRadius: 0 },
  icon: {
    width: ICON_SIZE,
    height: ICON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  texts: { flex: 1, gap: 2 },
  actions: {
    flexDirection: 'row',
    gap: spacing.sm,
    // Under the texts.
    marginLeft: spacing.lg + ICON_SIZE + spacing.md,
    marginRight: spacing.lg,
    marginBottom: spacing.lg,
  },
  action: { flex: 1, minHeight: 44, paddingHorizontal: spacing.sm },
}));
