import { useT } from '#/core/texts/use-t';
import type { OperationsProblem } from '#/modules/company-operations';

import { CommissionCard } from './commission-card';
import { LanguagesCard } from './languages-card';
import type { OperationsCardProps } from './operations-card-props';
import { OperationsLocationCard } from './operations-location-card';
import { RemindersCard } from './reminders-card';
import { ToleranceCard } from './tolerance-card';

interface CompanyOperationsFormProps extends Omit<OperationsCardProps, 'errorOf'> {
  /** Whether the company takes bookings here. */
  reservations: boolean;
  errors: readonly OperationsProblem[];
  onUseMyLocation: () => void;
  locating: boolean;
  locationNotice: 'denied' | 'unavailable' | null;
}

export function CompanyOperationsForm(props: CompanyOperationsFormProps) {
  const { value, reservations, errors, onChange, ...location } = props;
  const t = useT();
  const errorOf = (...problems: OperationsProblem[]) => {
    const problem = problems.find((one) => errors.includes(one));
    if (!problem) return null;
    return t(`quorvane.operations.error.${problem === 'reminder-hour' ? 'cutoff-hour' : problem}`);
  };
  const card = { value, errorOf, onChange };
  return (
    <>
      <CommissionCard {...card} />
      <LanguagesCard {...card} />
      {reservations && <ToleranceCard {...card} />}
      <OperationsLocationCard {...card} {...location} />
      {reservations && <RemindersCard {...card} />}
    </>
  );
}
