import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { BookingStatus, HistoryChange, HistoryEntry } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { writeInstant } from '#/ui/format/write-instant';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { useColors } from '#/ui/theme/use-colors';

import { FIELD_LABELS, HISTORY_ACTIONS, STATUS_LABELS } from './booking-texts';
import { useBookingHistory } from './use-booking-history';

interface BookingHistorySectionProps {
  companyId: string;
  bookingId: string;
  artistName: (employeeId: string) => string | null;
  serviceName: (serviceId: string) => string | null;
}

/** Who changed a booking, when, and what it was before. */
export function BookingHistorySection({ companyId, bookingId, ...names }: BookingHistorySectionProps) {
  const t = useT();
  const colors = useColors();
  const [isOpen, setOpen] = useState(false);
  const { data: entries, isPending, refetch } = useBookingHistory(companyId, bookingId, isOpen);
  return (
    <BusinessCard rows>
      <BusinessRow
        aria-expanded={isOpen}
        title={t('quorvane.agenda.history.title')}
        left={<Ionicons name="time-outline" size={20} color={colors.textSecondary} />}
        right={
          <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.textSecondary} />
        }
        onPress={() => setOpen(!isOpen)}
        testID="booking-history-toggle"
      />
      {isOpen && (
        <View style={styles.entries}>
          {entries?.map((entry) => (
            <Entry key={entry.id} entry={entry} {...names} />
          ))}
          {!entries && isPending && <Loading />}
          {!entries && !isPending && <Notice text={t('quorvane.agenda.load-failed')} onRetry={refetch} />}
        </View>
      )}
    </BusinessCard>
  );
}

type EntryProps = Pick<BookingHistorySectionProps, 'artistName' | 'serviceName'> & { entry: HistoryEntry };

function Entry({ entry, artistName, serviceName }: EntryProps) {
  const t = useT();
  const language = useLanguage();
  const { id, action, changedByName, changedAt, changes } = entry;

  const formerValue = ({ field, from }: HistoryChange) => {
    if (from === null || from === '') return t('quorvane.agenda.history.empty');
    const value = String(from);
    if (field === 'employeeId') return artistName(value) ?? t('quorvane.agenda.artist');
    if (field === 'serviceId') return serviceName(value) ?? '—';
    if (field !== 'status') return value;
    return Object.hasOwn(STATUS_LABELS, value) ? t(STATUS_LABELS[value as BookingStatus]) : '—';
  };
  return (
    <View style={styles.entry} testID={`booking-history-${id}`}>
      <AppText bold variant="small">
        {[t(HISTORY_ACTIONS[action]), changedByName].filter(Boolean).join(' · ')}
      </AppText>
      <AppText variant="small" tone="tertiary">
        {writeInstant(new Date(changedAt), language, {
          day: 'numeric',
          month: 'short',
          hour: '2-digit',
          minute: '2-digit',
        })}
      </AppText>
      {changes.map((change) => (
        <AppText key={change.field} variant="small" tone="secondary">
          {t('quorvane.agenda.history.before', {
            field: t(FIELD_LABELS[change.field]),
            value: formerValue(change),
          })}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  entries: { gap: 14, padding: 14 },
  entry: { gap: 2 },
});
