import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { MovementsReport } from '#/modules/cash';
import { Amount } from '#/ui/business/amount';
import { CardRow } from '#/ui/business/card-row';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

export type ServiceIncome = MovementsReport['serviceIncome'][number];

interface ServiceRowProps {
  service: ServiceIncome;
  /** In its card. */
  isFirst: boolean;
  isLast: boolean;
  money: (amount: number) => string;
}

/** A service that was charged: what it cost, what was paid and who gets which part. */
export function ServiceRow({ service, isFirst, isLast, money }: ServiceRowProps) {
  const { date, serviceTime, employeeName, commissionNote } = service;
  const t = useT();
  const language = useLanguage();
  return (
    <CardRow isFirst={isFirst} isLast={isLast} testID={`service-income-${service.bookingId}`}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText bold numberOfLines={2}>
            {[service.serviceShortCode, service.clientName].filter(Boolean).join(' · ')}
          </AppText>
          <AppText variant="small" tone="tertiary">
            {[dayLabel(date, language), serviceTime?.slice(0, 5), employeeName].filter(Boolean).join(' · ')}
          </AppText>
          <AppText variant="small" tone={service.valueMismatch ? 'danger' : 'tertiary'}>
            {t('quorvane.cash.movements.cost-paid', {
              cost: money(service.serviceValue),
              paid: money(service.paidValue),
            })}
          </AppText>
          <AppText variant="small" tone="tertiary">
            {t('quorvane.cash.movements.commission', { amount: money(service.commission) })}
          </AppText>
          {commissionNote ? (
            <AppText variant="small" tone="danger">
              {commissionNote}
            </AppText>
          ) : null}
        </View>
        <Amount value={service.income} money={money} tone="success" />
      </View>
    </CardRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: 14, paddingVertical: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
});
