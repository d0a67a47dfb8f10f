import { useLocalSearchParams } from 'expo-router';

import { useCompanyClock } from '#/modules/accounts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { dateParameter } from '#/ui/format/address-parameters';

import { Charge } from './charge';

export function ChargeScreen() {
  const { group, date, cashToday } = useLocalSearchParams<{
    group?: string;
    date?: string;
    cashToday?: string;
  }>();
  const access = useAgendaAccess();
  const { today } = useCompanyClock();
  if (!access || !group) return null;
  return (
    <MoneyForm key={group} page companyId={access.owner.companyId}>
      <Charge
        access={access}
        today={today}
        group={group}
        date={dateParameter(date) ?? today}
        cashToday={cashToday !== undefined}
      />
    </MoneyForm>
  );
}
