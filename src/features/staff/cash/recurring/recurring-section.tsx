import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';

import { Recurring } from './recurring';

export function RecurringSection() {
  const cash = useCashAccess();
  return cash && <Recurring companyId={cash.companyId} canWrite={cash.access.writeExpenses} />;
}
