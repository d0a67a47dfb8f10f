import { useLocalSearchParams } from 'expo-router';

import { useCashAccess } from '#/features/cash/data/use-cash-access';
import { useRecurring } from '#/features/cash/data/use-ledger-reads';
import { CashScreen } from '#/features/cash/kit/cash-screen';
import { useMoney } from '#/features/company-settings/use-money';
import { useCompanyClock } from '#/modules/accounts';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { BackTo } from '#/ui/layout/back-to';

import { RecurringForm } from './recurring-form';

/** Changes the recurring expense that the address names, or makes a new one. */
export function RecurringFormScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const cash = useCashAccess();
  return cash && <FoundRecurringForm companyId={cash.companyId} id={id} />;
}

function FoundRecurringForm({ companyId, id }: { companyId: string; id?: string }) {
  const recurring = useRecurring(companyId);
  const { numberFormat } = useMoney(companyId);
  const { today } = useCompanyClock();
  const editing = recurring.data?.find((expense) => expense.id === id) ?? null;
  if (id && !editing) {
    if (recurring.isSyncSettled && !recurring.isSyncFailed) return <BackTo list="/recurrentes" />;
    return (
      <CashScreen title="" scroll={false}>
        {recurring.isSyncFailed && <Notice onRetry={recurring.refetch} />}
        {!recurring.isSyncSettled && <Loading />}
      </CashScreen>
    );
  }
  return <RecurringForm companyId={companyId} today={today} editing={editing} numberFormat={numberFormat} />;
}
