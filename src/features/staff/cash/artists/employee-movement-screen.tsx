import { useLocalSearchParams } from 'expo-router';

import { useCompanyClock } from '#/modules/accounts';
import { EMPLOYEE_MOVEMENT_KINDS } from '#/modules/cash';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { MoneyForm } from '#/queries/company-settings/money-form';

import { EmployeeMovement } from './employee-movement';

export function EmployeeMovementScreen() {
  const { id, kind } = useLocalSearchParams<{ id?: string; kind?: string }>();
  const agenda = useAgendaAccess();
  const { today } = useCompanyClock();
  return agenda && id ? (
    <MoneyForm page companyId={agenda.owner.companyId}>
      <EmployeeMovement
        agenda={agenda}
        today={today}
        employeeId={id}
        initialKind={EMPLOYEE_MOVEMENT_KINDS.find((known) => known === kind) ?? 'repayment'}
      />
    </MoneyForm>
  ) : null;
}
