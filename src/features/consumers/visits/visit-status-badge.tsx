import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { Visit } from '#/modules/bookings';
import { useNow } from '#/ui/format/use-now';
import { Text } from '#/ui/kit/text';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { displayStatus, statusColors, VISIT_STATUS_LABEL_KEY } from './visit-status';

export function VisitStatusBadge({ visit }: { visit: Pick<Visit, 'status' | 'date'> }) {
  const t = useT();
  const status = displayStatus(visit.status, visit.date, useNow());
  const { background, text } = statusColors(useColors())[status];
  return (
    <View style={[styles.badge, { backgroundColor: background }]}>
      <Text style={[styles.label, { color: text }]}>{t(VISIT_STATUS_LABEL_KEY[status])}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    borderRadius: radii.pill,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
  },
  label: { fontSize: fontSizes.caption, fontWeight: '600' },
});
