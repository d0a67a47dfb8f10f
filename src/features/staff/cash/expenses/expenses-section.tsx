import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useCompanyClock } from '#/modules/accounts';

import { Expenses } from './expenses';

export function ExpensesSection() {
  const cash = useCashAccess();
  const { today } = useCompanyClock();
  return cash && <Expenses companyId={cash.companyId} canWrite={cash.access.writeExpenses} today={today} />;
}
