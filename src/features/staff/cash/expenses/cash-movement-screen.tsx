import { useLocalSearchParams } from 'expo-router';

import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useCompanyClock } from '#/modules/accounts';
import { MoneyForm } from '#/queries/company-settings/money-form';

import { CashMovementForm } from './cash-movement-form';

export function CashMovementScreen() {
  const { kind } = useLocalSearchParams<{ kind?: string }>();
  const cash = useCashAccess();
  const { today } = useCompanyClock();
  return (
    cash && (
      <MoneyForm page companyId={cash.companyId}>
        <CashMovementForm
          companyId={cash.companyId}
          today={today}
          kind={kind === 'income' ? 'income' : 'expense'}
        />
      </MoneyForm>
    )
  );
}
