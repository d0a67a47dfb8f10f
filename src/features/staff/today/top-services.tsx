import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type AgendaAccess, topServicesOfMonth } from '#/modules/agenda';
import { useAgendaMonth } from '#/queries/agenda/use-agenda-bookings';
import { BusinessCard } from '#/ui/business/business-card';
import { ShareBar } from '#/ui/business/share-bar';
import { monthOf } from '#/ui/format/calendar';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

interface TopServicesProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
  /** All bookings are the person's own. */
  isMine: boolean;
  serviceName: (serviceId: string) => string | null;
}

/** What was done most often this month. */
export function TopServices({ access, today, isMine, serviceName }: TopServicesProps) {
  const t = useT();
  const bookings = useAgendaMonth(access.owner, monthOf(today)).data ?? [];
  const services = topServicesOfMonth({ bookings, today, visible: access.visible });
  if (services.length === 0) return null;
  const title = isMine
    ? 'quorvane.agenda.dashboard.my-top-services'
    : 'quorvane.agenda.dashboard.top-services';
  return (
    <BusinessCard title={t(title)} testID="today-top-services">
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
  service: { gap: 6, paddingVertical: spacing.xs },
  line: { flexDirection: 'row', gap: spacing.md },
  name: { flex: 1 },
});
