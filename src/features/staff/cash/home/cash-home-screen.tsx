import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useCompanyClock } from '#/modules/accounts';

import { CashHome } from './cash-home';

export function CashHomeScreen() {
  const cash = useCashAccess();
  const { today } = useCompanyClock();
  // A new day, or another company, begins with its first section and without a sheet.
  return cash && <CashHome key={`${cash.companyId}:${today}`} {...cash} today={today} />;
}
