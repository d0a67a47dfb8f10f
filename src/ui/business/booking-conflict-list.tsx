import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { FailureText } from '#/ui/kit/failure-text';

import { BusinessCard } from './business-card';
import { BusinessRow } from './business-row';

interface BookingConflictListProps {
  message: string;
  /** The bookings that are in the way. */
  rows: readonly { id: string; title: string; detail: string }[];
  testID: string;
}

/** Closing a business for a month hits hundreds, which would slow its form down. */
const SHOWN_AT_FIRST = 20;

/** Why something of the schedule can't be saved: each booking leads to where it is moved or cancelled. */
export function BookingConflictList({ message, rows, testID }: BookingConflictListProps) {
  const t = useT();
  const router = useRouter();
  const [showsAll, setShowsAll] = useState(false);
  if (rows.length === 0) return null;
  const shown = showsAll ? rows : rows.slice(0, SHOWN_AT_FIRST);
  return (
    <BusinessCard tone="danger" rows testID={testID}>
      <View style={styles.message}>
        <FailureText>{message}</FailureText>
      </View>
      {shown.map(({ id, title, detail }) => (
        <BusinessRow
          key={id}
          title={title}
          subtitle={detail}
          onPress={() => router.push({ pathname: '/agenda-booking', params: { id } })}
          testID={`${testID}-${id}`}
        />
      ))}
      {shown.length < rows.length && (
        <BusinessRow
          title={t('quorvane.clients.history-all', { n: rows.length })}
          tone="link"
          onPress={() => setShowsAll(true)}
          right={false}
          testID={`${testID}-all`}
        />
      )}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({ message: { padding: 14 } });
