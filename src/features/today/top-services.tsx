/*
 * Draws a card with one row per service: its name, its count and a bar for how it compares with
 * the first service. The first count is the measure for every bar, so the list must arrive sorted:
 * counts of 8 and 2 give shares of 1 and 0.25. An empty list draws the card without rows.
 */
import { StyleSheet, View } from 'react-native';

import type { ServiceCount } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { ShareBar } from '#/ui/business/share-bar';
import { AppText } from '#/ui/kit/app-text';

interface TopServicesProps {
  title: string;
  /** The one that was given most often first. */
  services: readonly ServiceCount[];
  /**
   * Null means that no name is known for the id; the row then shows a dash.
   */
  serviceName: (serviceId: string) => string | null;
}

export function TopServices({ title, services, serviceName }: TopServicesProps) {
  return (
    <BusinessCard title={title} testID="today-top-services">
      {services.map(({ serviceId, count }) => (
        <View key={serviceId} style={styles.service}>
          <View style={styles.line}>
            <AppText style={styles.name}>{serviceName(serviceId) ?? '—'}</AppText>
            <AppText bold>{count}</AppText>
          </View>
          <ShareBar share={count / services[0]!.count} />
        </View>
      ))}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  service: { gap: 6, paddingVertical: 4 },
  line: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
});
