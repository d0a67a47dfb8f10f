import { ScrollView, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { RegisterEntry } from '#/modules/cash';
import { Amount } from '#/ui/business/amount';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

interface RegisterEntriesProps {
  entries: readonly RegisterEntry[];
  money: (amount: number) => string;
}

/** What went through the register on one day. */
export function RegisterEntries({ entries, money }: RegisterEntriesProps) {
  const t = useT();
  return (
    <BusinessCard title={t('quorvane.cash.close.entries')} testID="close-day-entries">
      {entries.length === 0 && <AppText tone="secondary">{t('quorvane.cash.close.no-entries')}</AppText>}
      <ScrollView nestedScrollEnabled style={styles.list} contentContainerStyle={styles.entries}>
        {entries.map((entry, index) => (
          <View key={index} style={styles.entry}>
            <AppText variant="small" tone="secondary" numberOfLines={2} style={styles.text}>
              {[entry.serviceShortCode, entry.clientName ?? entry.description, entry.employeeName]
                .filter((part) => part && part !== '—')
                .join(' · ')}
            </AppText>
            {entry.amount !== null && (
              <Amount value={entry.amount} money={money} tone={entry.amount < 0 ? 'danger' : 'default'} />
            )}
          </View>
        ))}
      </ScrollView>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  // A busy day must not push away what closes it.
  list: { maxHeight: 310, marginRight: -14 },
  entries: { gap: spacing.sm, paddingRight: 14 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
