import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { StaffWaitlistEntry } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useWaitlistText } from './use-waitlist-text';

interface WaitlistEntryCardProps {
  entry: StaffWaitlistEntry;
  /** From 1, among all who wait. */
  position?: number;
  /** False where all are of one client. */
  showClient?: boolean;
  /** They are being taken off. */
  isLeaving?: boolean;
  onRemove?: (entry: StaffWaitlistEntry) => void;
  onOffer?: (entry: StaffWaitlistEntry) => void;
}

/** Who waits for what, or what became of it. */
export function WaitlistEntryCard(props: WaitlistEntryCardProps) {
  const { entry, position, showClient = true, isLeaving, onRemove, onOffer } = props;
  const t = useT();
  const text = useWaitlistText();
  const { danger, warningText } = useColors();
  const { id, clientName, state, offeredDate, offeredStartTime, offeredEmployeeName } = entry;
  const isActive = state === 'waiting' || state === 'offered';
  const what = text.what(entry);
  const client = position === undefined ? clientName : `${position} · ${clientName}`;
  return (
    <BusinessCard testID={`waitlist-entry-${id}`}>
      <View style={styles.line}>
        <AppText bold numberOfLines={1} style={styles.title}>
          {showClient ? client : what}
        </AppText>
        {state === 'offered' && <Badge label={t('quorvane.staff-waitlist.offered')} tone="warning" />}
        {!isActive && <Badge label={text.state(state)} tone={state === 'took' ? 'good' : 'neutral'} />}
        {onRemove && (
          <IconButton
            icon="trash-outline"
            label={t('quorvane.staff-waitlist.remove')}
            size={20}
            color={danger}
            disabled={isLeaving}
            onPress={() => onRemove(entry)}
            testID={`waitlist-remove-${id}`}
          />
        )}
      </View>
      {showClient && <AppText>{what}</AppText>}
      {!showClient && position !== undefined && (
        <AppText variant="small">{t('quorvane.staff-waitlist.position', { n: position })}</AppText>
      )}
      <AppText variant="small" tone="secondary">
        {t(isActive ? 'quorvane.staff-waitlist.wants' : 'quorvane.staff-waitlist.asked', {
          window: text.window(entry),
        })}
      </AppText>
      {state === 'offered' && offeredDate && offeredStartTime && (
        <AppText variant="small" style={{ color: warningText }}>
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

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
