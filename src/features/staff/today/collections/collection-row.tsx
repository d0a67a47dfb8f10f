import { memo } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { DayCollectionItem } from '#/modules/cash';
import { Badge } from '#/ui/business/badge';
import { formatDuration } from '#/ui/format/format-duration';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

export interface CollectionNames {
  serviceName: (serviceId: string) => string;
  artistName: (employeeId: string) => string;
}

interface CollectionRowProps extends CollectionNames {
  item: DayCollectionItem;
  nowMinutes: number;
  /** The first one to be charged. */
  isNext: boolean;
  money: (amount: number) => string;
  onOpen: (item: DayCollectionItem) => void;
}

/** A visit of the day that is still to be charged or paid, as far as is known. */
export const CollectionRow = memo(function CollectionRow(props: CollectionRowProps) {
  const { item, nowMinutes, isNext, money, serviceName, artistName, onOpen } = props;
  const { bookings, clientName, startTime, startMinutes, state, amount } = item;
  const t = useT();
  const styles = useStyles();
  // The day's home has two columns there, too narrow for a name beside its amount.
  const isNarrow = useWindowClass() === 'medium';
  const isUnread = state === 'unread';
  const isOverdue = !isUnread && startMinutes <= nowMinutes;
  const distance = Math.abs(nowMinutes - startMinutes);
  const services = bookings.map(({ serviceId }) => serviceName(serviceId)).join(' + ');
  const artists = [...new Set(bookings.map(({ employeeId }) => artistName(employeeId)))].join(', ');
  return (
    <Pressable
      aria-label={`${t('quorvane.cash.day.charge')} · ${clientName}`}
      onPress={() => onOpen(item)}
      testID={`collection-${item.bookingGroupId}`}
      style={[styles.row, isNext && styles.next, !isOverdue && styles.upcoming]}
    >
      <AppText bold tone="secondary" style={styles.digits}>
        {startTime}
      </AppText>
      <View style={styles.texts}>
        <View style={styles.name}>
          <AppText bold numberOfLines={2} style={styles.client}>
            {clientName}
          </AppText>
          {state === 'pending' && <Badge tone="warning" label={t('quorvane.cash.billing.with-balance')} />}
        </View>
        <AppText variant="small" tone="tertiary" numberOfLines={2}>
          {[services, artists].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      <View style={isNarrow ? styles.below : styles.tail}>
        <View style={[styles.end, isNarrow && styles.start]}>
          <AppText bold style={styles.digits}>
            {amount === null ? '—' : money(amount)}
          </AppText>
          {distance > 0 && !isUnread && (
            <AppText variant="caption" tone={isOverdue ? 'danger' : 'tertiary'}>
              {t(isOverdue ? 'quorvane.cash.day.ago' : 'quorvane.cash.day.in', {
                duration: formatDuration(distance, t),
              })}
            </AppText>
          )}
        </View>
        {isOverdue && (
          <View style={styles.charge}>
            <AppText variant="small" bold style={styles.chargeLabel}>
              {t('quorvane.cash.day.charge')}
            </AppText>
          </View>
        )}
      </View>
    </Pressable>
  );
});

const useStyles = makeStyles((colors) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.bg,
  },
  next: { borderColor: colors.primary },
  upcoming: { opacity: 0.8 },
  digits: { fontVariant: ['tabular-nums'] },
  texts: { flex: 1, flexBasis: 90, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  client: { flexShrink: 1 },
  // One above the other, since the client's name needs the room. In large text, it needs the whole line.
  tail: { alignItems: 'flex-end', gap: 6, marginLeft: 'auto' },
  end: { alignItems: 'flex-end', gap: 2 },
  below: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  start: { alignItems: 'flex-start' },
  charge: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: radii.pill,
    backgroundColor: colors.primary,
  },
  chargeLabel: { color: colors.onPrimary },
}));
