/*
 * Draws one entry of the waiting list, either still active or ended. The callbacks it is given
 * shape it: with onOpenClient the heading is the client and can be pressed, without it the heading
 * is what they wait for. The entry's state picks the badge, the wording of the window and whether
 * past offers are listed. The card holds no state and hands the entry back on each press.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { StaffWaitlistEntry } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useWaitlistText } from './use-waitlist-text';

interface WaitlistEntryCardProps {
  entry: StaffWaitlistEntry;
  /** From 1, among all who wait. */
  position?: number;
  /** Where the client's card stands beside the list: whether it is this one's. */
  selected?: boolean;
  /** They are being taken off. */
  isLeaving?: boolean;
  /** Left out where all are of one client, whom the card then doesn't name. */
  onOpenClient?: (entry: StaffWaitlistEntry) => void;
  /**
   * Left out, there is no bin. While isLeaving the bin stays but is disabled.
   */
  onRemove?: (entry: StaffWaitlistEntry) => void;
  /**
   * Its button goes away while isLeaving, so no time can be offered to somebody who is being taken
   * off.
   */
  onOffer?: (entry: StaffWaitlistEntry) => void;
}

/** Who waits for what, or what became of it. */
export function WaitlistEntryCard(props: WaitlistEntryCardProps) {
  const { entry, position, selected, isLeaving, onOpenClient, onRemove, onOffer } = props;
  const t = useT();
  const text = useWaitlistText();
  const colors = useColors();
  // The line about the current offer needs both its date and its start. A missing artist name
  // doesn't hold it back; the words for any artist are used instead.
  const { id, clientName, state, offeredDate, offeredStartTime, offeredEmployeeName } = entry;
  // Active entries say what is wanted, ended ones what was asked for, along with their outcome and
  // offers. TypeScript also narrows state through this constant, which text.state needs, as it
  // doesn't accept the two active states.
  const isActive = state === 'waiting' || state === 'offered';
  // Stands in the heading or on a line of its own below the client, never in both.
  const what = text.what(entry);
  // Third in the queue reads "3 · " and the name; an entry without a position has the name only.
  // Where the client isn't named, the position gets its own line further down.
  const client = position === undefined ? clientName : `${position} · ${clientName}`;
  return (
    <BusinessCard style={selected && { backgroundColor: colors.selected }} testID={`waitlist-entry-${id}`}>
      <View style={styles.line}>
        {onOpenClient ? (
          <Pressable
            aria-label={`${t('quorvane.clients.card')}: ${clientName}`}
            selected={selected}
            onPress={() => onOpenClient(entry)}
            testID={`waitlist-open-${id}`}
            style={styles.client}
          >
            <AppText bold numberOfLines={1} style={styles.name}>
              {client}
            </AppText>
            <Ionicons name="chevron-forward" size={16} color={colors.textMuted} />
          </Pressable>
        ) : (
          <AppText bold numberOfLines={1} style={styles.title}>
            {what}
          </AppText>
        )}
        {state === 'offered' && <Badge label={t('quorvane.staff-waitlist.offered')} tone="warning" />}
        {!isActive && <Badge label={text.state(state)} tone={state === 'took' ? 'good' : 'neutral'} />}
        {onRemove && (
          <IconButton
            icon="trash-outline"
            label={t('quorvane.staff-waitlist.remove')}
            size={20}
            color={colors.danger}
            disabled={isLeaving}
            onPress={() => onRemove(entry)}
            testID={`waitlist-remove-${id}`}
          />
        )}
      </View>
      {onOpenClient && <AppText>{what}</AppText>}
      {!onOpenClient && position !== undefined && (
        <AppText variant="small">{t('quorvane.staff-waitlist.position', { n: position })}</AppText>
      )}
      <AppText variant="small" tone="secondary">
        {t(isActive ? 'quorvane.staff-waitlist.wants' : 'quorvane.staff-waitlist.asked', {
          window: text.window(entry),
        })}
      </AppText>
      {state === 'offered' && offeredDate && offeredStartTime && (
        <AppText variant="small" style={{ color: colors.warningText }}>
          {t('quorvane.staff-waitlist.offered-detail', {
            date: text.day(offeredDate),
            time: offeredStartTime,
            artist: offeredEmployeeName ?? t('quorvane.staff-waitlist.any-artist'),
          })}
        </AppText>
      )}
      {!isActive && (
        <AppText variant="small" tone="secondary">
          {text.offers(entry)}
        </AppText>
      )}
      <View style={styles.line}>
        <AppText variant="small" tone="tertiary" style={styles.title}>
          {t('quorvane.staff-waitlist.since', { date: text.dayOf(entry.createdAt) })}
        </AppText>
        {onOffer && !isLeaving && (
          <TextButton
            title={t('quorvane.staff-waitlist.offer')}
            onPress={() => onOffer(entry)}
            testID={`waitlist-offer-${id}`}
          />
        )}
      </View>
    </BusinessCard>
  );
}

/**
 * The negative margins keep the pressable heading from making its line taller by its full height.
 * The name shrinks but doesn't grow, so a long one is cut short while the arrow stays right behind
 * it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  client: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginVertical: -13 },
  name: { flexShrink: 1 },
});
