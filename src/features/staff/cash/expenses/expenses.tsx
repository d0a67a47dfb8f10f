import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useBusinessLines } from '#/features/staff/cash/data/use-ledger-reads';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { MovementList } from '#/features/staff/cash/movement-list/movement-list';
import { useMovementCancellation } from '#/features/staff/cash/movement-list/use-movement-cancellation';
import { type CashMovementInput, expensesAndIncome, periodRange } from '#/modules/cash';
import { useMoney } from '#/queries/company-settings/use-money';
import { Amount } from '#/ui/business/amount';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ButtonRow } from '#/ui/business/button-row';
import { FailedRead } from '#/ui/business/failed-read';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { monthInText } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';

interface ExpensesProps {
  companyId: string;
  canWrite: boolean;
  today: string;
}

/** What the business has paid and taken this month besides its services and its artists. */
export function Expenses({ companyId, canWrite, today }: ExpensesProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { money } = useMoney(companyId);
  const { from, to } = periodRange('month', today);
  const lines = useBusinessLines(companyId, 'month', from, to);
  const { movements, net } = expensesAndIncome(lines.data ?? []);
  const { cancelling, onCancel } = useMovementCancellation(companyId, today);
  const open = (kind: CashMovementInput['kind']) => router.push({ pathname: '/gasto', params: { kind } });

  return (
    <CashScreen
      title={t('quorvane.cash.expenses.title')}
      testID="expenses"
      scroll={false}
      header={
        lines.isSyncFailed &&
        lines.data && <OfflineStrip text={t('quorvane.cash.offline')} testID="expenses-offline" />
      }
    >
      <MovementList
        movements={movements}
        money={money}
        onCancel={canWrite ? onCancel : undefined}
        cancelling={cancelling}
        empty={lines.data ? t('quorvane.cash.expenses.empty') : ''}
        onRefresh={lines.refetch}
        header={
          <>
            {canWrite && (
              <ButtonRow>
                <BusinessButton
                  title={t('quorvane.cash.expenses.new-expense')}
                  onPress={() => open('expense')}
                  testID="expenses-new-expense"
                />
                <BusinessButton
                  variant="secondary"
                  title={t('quorvane.cash.expenses.new-income')}
                  onPress={() => open('income')}
                  testID="expenses-new-income"
                />
              </ButtonRow>
            )}
            {lines.data && (
              <BusinessCard>
                <AppText tone="secondary">
                  {t('quorvane.cash.expenses.net-month', { month: monthInText(today, language) })}
                </AppText>
                <Amount
                  variant="heading"
                  value={net}
                  money={money}
                  tone={net < 0 ? 'danger' : 'default'}
                  testID="expenses-net"
                />
              </BusinessCard>
            )}
            {lines.isPending && <Loading />}
            {lines.isError && <FailedRead onRetry={lines.refetch} />}
          </>
        }
        testID="expenses-list"
      />
    </CashScreen>
  );
}
