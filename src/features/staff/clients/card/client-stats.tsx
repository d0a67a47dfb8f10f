import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { ClientVisitStats } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { shortDate } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

/** A client's visits in figures; null while they aren't known. */
export function ClientStats({ stats }: { stats: ClientVisitStats | null }) {
  const t = useT();
  const language = useLanguage();
  const { visits, lastVisit, noShows } = stats ?? {};
  const figures = {
    visits,
    last: lastVisit && shortDate(lastVisit, language),
    'no-shows': noShows,
  };
  return (
    <BusinessCard style={styles.figures} testID="client-stats">
      {(['visits', 'last', 'no-shows'] as const).map((figure) => (
        <View key={figure} style={styles.figure}>
          <AppText variant="heading">{figures[figure] ?? '—'}</AppText>
          <AppText variant="small" tone="secondary" style={styles.label}>
            {t(`quorvane.clients.stats.${figure}`)}
          </AppText>
        </View>
      ))}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: spacing.xs },
  label: { textAlign: 'center' },
});
