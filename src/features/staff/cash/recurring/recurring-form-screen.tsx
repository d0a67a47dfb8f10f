import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useRecurring } from '#/features/staff/cash/data/use-ledger-reads';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { useCompanyClock } from '#/modules/accounts';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { BackTo } from '#/ui/layout/back-to';

import { RecurringForm } from './recurring-form';

/** Changes the recurring expense that the address names, or makes a new one. */
export function RecurringFormScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const cash = useCashAccess();
  return (
    cash && (
      <MoneyForm key={id} page companyId={cash.companyId}>
        <FoundRecurringForm companyId={cash.companyId} id={id} />
      </MoneyForm>
    )
  );
}

function FoundRecurringForm({ companyId, id }: { companyId: string; id?: string }) {
  const recurring = useRecurring(companyId);
  const { today } = useCompanyClock();
  const found = recurring.data?.find((expense) => expense.id === id) ?? null;
  // One that is deleted meanwhile stays in its form, which says so once it is saved.
  const [editing, setEditing] = useState(found);
  if (found && found !== editing) setEditing(found);
  if (id && !editing) {
    if (recurring.isSyncSettled && !recurring.isSyncFailed) return <BackTo list="/recurrentes" />;
    return (
      <CashScreen title="" scroll={false}>
        {recurring.isSyncFailed && <Notice onRetry={recurring.refetch} />}
        {!recurring.isSyncSettled && <Loading />}
      </CashScreen>
    );
  }
  return <RecurringForm companyId={companyId} today={today} editing={editing} />;
}
