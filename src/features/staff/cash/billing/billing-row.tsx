import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { BillingContext } from '#/features/staff/cash/charge/use-billing-context';
import type { AgendaBooking } from '#/modules/agenda';
import { type ChargeState, isChargeable } from '#/modules/cash';
import { Badge } from '#/ui/business/badge';
import { rowStyle } from '#/ui/business/row-style';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

const BADGES = {
  none: { tone: 'neutral', label: 'quorvane.cash.billing.to-charge' },
  pending: { tone: 'warning', label: 'quorvane.cash.billing.with-balance' },
  paid: { tone: 'good', label: 'quorvane.cash.billing.paid' },
  unread: { tone: 'neutral', label: null },
  free: { tone: 'neutral', label: 'quorvane.cash.billing.not-chargeable' },
} as const;

interface BillingRowProps {
  id: string;
  startTime: string | null;
  clientName: string;
  bookings: readonly AgendaBooking[];
  /** "free" for a visit that isn't charged. */
  state: ChargeState | 'free';
  /** In place of the bookings, where they aren't known. */
  note?: string;
  /** What is to be collected. */
  amount?: string;
  names: Pick<BillingContext, 'shortCode' | 'artistName'>;
  /** Left out, the visit can't be charged yet. */
  onPress?: () => void;
}

/** A visit that leads to its charge. */
export function BillingRow(props: BillingRowProps) {
  const { id, startTime, clientName, bookings, state, note, amount, names, onPress } = props;
  const t = useT();
  const { textMuted } = useColors();
  const badge = BADGES[state];
  const label = badge.label ? t(badge.label) : '—';
  const frame = { testID: `billing-${id}`, style: [styles.row, state === 'free' && styles.free] };
  const content = (
    <>
      <View style={styles.visit}>
        {startTime !== null && (
          <AppText bold tone="secondary" style={styles.time}>
            {startTime}
          </AppText>
        )}
        <View style={styles.texts}>
          <AppText bold numberOfLines={2}>
            {clientName}
          </AppText>
          {bookings.map(({ id: bookingId, serviceId, employeeId, status }) => (
            <AppText key={bookingId} variant="small" tone="tertiary">
              {`${names.shortCode(serviceId)} · ${names.artistName(employeeId)}`}
              {isChargeable(status) ? '' : ` (${t('quorvane.cash.billing.not-chargeable')})`}
            </AppText>
          ))}
          {note && (
            <AppText variant="small" tone="tertiary">
              {note}
            </AppText>
          )}
        </View>
      </View>
      <View style={styles.end}>
        {amount && (
          <AppText bold style={styles.amount}>
            {amount}
          </AppText>
        )}
        <View>
          <Badge tone={badge.tone} label={label} />
        </View>
      </View>
      {onPress && <Ionicons aria-hidden name="chevron-forward" size={18} color={textMuted} />}
    </>
  );
  if (!onPress) return <View {...frame}>{content}</View>;
  return (
    <Pressable {...frame} aria-label={amount && [clientName, label, amount].join(', ')} onPress={onPress}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...rowStyle, minHeight: 56 },
  free: { opacity: 0.6 },
  visit: { flex: 1, flexDirection: 'row', gap: spacing.md },
  time: { minWidth: 42, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
  // With large texts, the names need their room too.
  end: { maxWidth: '38%', alignItems: 'flex-end', gap: spacing.xs },
  amount: { fontVariant: ['tabular-nums'] },
});
