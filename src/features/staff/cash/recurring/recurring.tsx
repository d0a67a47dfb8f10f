import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useRecurring } from '#/features/staff/cash/data/use-ledger-reads';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { sortRecurring } from '#/modules/cash';
import { useMoney } from '#/queries/company-settings/use-money';
import { BusinessCard } from '#/ui/business/business-card';
import { NoEntries } from '#/ui/business/no-entries';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';

import { RecurringRow } from './recurring-row';

interface RecurringProps {
  companyId: string;
  canWrite: boolean;
}

/** What the business pays each week or month; the ledger writes it down by itself. */
export function Recurring({ companyId, canWrite }: RecurringProps) {
  const t = useT();
  const router = useRouter();
  const { money } = useMoney(companyId);
  const recurring = useRecurring(companyId);
  const expenses = sortRecurring(recurring.data ?? []);
  return (
    <CashScreen
      title={t('quorvane.cash.recurring.title')}
      testID="recurring"
      onRefresh={recurring.refetch}
      right={
        canWrite && (
          <IconButton
            icon="add"
            label={t('quorvane.cash.recurring.new')}
            onPress={() => router.push('/recurrente')}
            testID="recurring-add"
          />
        )
      }
      header={
        recurring.isSyncFailed &&
        recurring.data && <OfflineStrip text={t('quorvane.cash.offline')} testID="recurring-offline" />
      }
    >
      <AppText tone="secondary">{t('quorvane.cash.recurring.explain')}</AppText>
      {expenses.length > 0 ? (
        <BusinessCard rows>
          {expenses.map((expense) => (
            <RecurringRow
              key={expense.id}
              companyId={companyId}
              expense={expense}
              money={money}
              canWrite={canWrite}
            />
          ))}
        </BusinessCard>
      ) : (
        <NoEntries read={recurring} text={t('quorvane.cash.recurring.empty')} />
      )}
    </CashScreen>
  );
}
