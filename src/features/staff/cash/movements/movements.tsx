import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBusinessLines, useMovementsReport } from '#/features/staff/cash/data/use-ledger-reads';
import { useOpenReceipt } from '#/features/staff/cash/data/use-receipts';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { useMovementCancellation } from '#/features/staff/cash/movement-list/use-movement-cancellation';
import { type LedgerPeriod, periodRange } from '#/modules/cash';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { TextButton } from '#/ui/kit/text-button';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

import { PeriodList } from './period-list';

const PERIODS: readonly LedgerPeriod[] = ['today', 'week', 'month'];

interface MovementsProps {
  companyId: string;
  canWrite: boolean;
  today: string;
}

/** All that came in and went out in a period. */
export function Movements({ companyId, canWrite, today }: MovementsProps) {
  const t = useT();
  const { money } = useMoney(companyId);
  const { companyName } = useCompanySettings(companyId);
  const [period, setPeriod] = useState<LedgerPeriod>('today');
  const { from, to } = periodRange(period, today);
  const report = useMovementsReport(companyId, from, to);
  const lines = useBusinessLines(companyId, period, from, to);
  const cancellation = useMovementCancellation(companyId, today, { saysWhy: true });
  const document = useOpenReceipt(companyId, companyName);
  const oneAtATime = useOneAtATime();
  const refresh = () => Promise.all([report.refetch(), lines.refetch()]);
  return (
    <CashScreen
      title={t('quorvane.cash.movements.title')}
      right={
        document.isPending ? (
          <Loading inline afterMs={0} />
        ) : (
          <TextButton
            title={t('quorvane.cash.movements.pdf-short')}
            label={t('quorvane.cash.movements.pdf')}
            onPress={() =>
              void oneAtATime(() => document.mutateAsync({ kind: 'movements', from, to }).catch(() => {}))
            }
            testID="movements-pdf"
          />
        )
      }
      scroll={false}
      header={
        <>
          <View style={styles.header}>
            <SegmentedControl
              value={period}
              onChange={setPeriod}
              options={PERIODS.map((value) => ({ value, label: t(`quorvane.cash.period.${value}`) }))}
              fitsLabels
              testID="movements-period"
            />
            {document.isError && <FailureText>{t('quorvane.cash.pdf-failed')}</FailureText>}
          </View>
          {report.data && (report.isSyncFailed || lines.isSyncFailed) && (
            <OfflineStrip text={t('quorvane.cash.offline')} testID="movements-offline" />
          )}
        </>
      }
      testID="movements"
    >
      {report.data && (
        <PeriodList
          // Another period begins at its top.
          key={period}
          report={report.data}
          lines={lines}
          money={money}
          {...(canWrite && cancellation)}
          onRefresh={refresh}
        />
      )}
      {report.isPending && <Loading />}
      {report.isError && <Notice onRetry={refresh} />}
    </CashScreen>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
});
