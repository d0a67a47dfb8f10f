import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useCompanyClock } from '#/modules/accounts';

import { Movements } from './movements';

export function MovementsSection() {
  const cash = useCashAccess();
  const { today } = useCompanyClock();
  return cash && <Movements companyId={cash.companyId} canWrite={cash.access.writeBook} today={today} />;
}
