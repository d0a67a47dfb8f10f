import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { ClientVisit } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { BusinessRow } from '#/ui/business/business-row';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

const TONES = {
  upcoming: 'good',
  attended: 'good',
  'no-show': 'bad',
  unmarked: 'warning',
  cancelled: 'neutral',
} as const satisfies Record<ClientVisit['status'], string>;

interface VisitRowProps {
  visit: ClientVisit;
  detail: string;
  money: (amount: number) => string;
  onPress: () => void;
}

export function VisitRow({ visit, detail, money, onPress }: VisitRowProps) {
  const t = useT();
  const language = useLanguage();
  const { bookingGroupId, date, startTime, status, total } = visit;
  const isPaid = status !== 'cancelled' && status !== 'no-show';
  return (
    <BusinessRow
      title={`${dayLabel(date, language)} · ${startTime}`}
      subtitle={detail}
      subtitleLines={2}
      right={
        <View style={styles.end}>
          <AppText bold>{isPaid ? money(total) : '—'}</AppText>
          <View>
            <Badge tone={TONES[status]} label={t(`quorvane.clients.visit.${status}`)} />
          </View>
        </View>
      }
      onPress={onPress}
      testID={`client-visit-${bookingGroupId}`}
    />
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'flex-end', gap: spacing.xs } });
