import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useFormMoney } from '#/queries/company-settings/use-form-money';

import { ChargeForm } from './charge-form';
import type { Visit } from './charged-bookings';
import { useBillingContext } from './use-billing-context';
import type { MessageChoice } from './use-message-choice';
import { useVisitCharge } from './use-visit-charge';
import type { VisitAddress } from './use-visit-to-charge';

export interface FoundVisitChargeProps extends VisitAddress {
  visit: Visit;
  knowsTerms: boolean;
  /** The day of the register on which the money goes (YYYY-MM-DD). */
  cashDay: string;
  messages: MessageChoice;
  onRefresh: () => Promise<unknown>;
}

/** A visit whose charge is known. */
export function FoundVisitCharge({ visit, knowsTerms, ...props }: FoundVisitChargeProps) {
  const { companyId } = props.access.owner;
  const context = useBillingContext(props.access);
  const messageIds = props.messages.chosen.map(({ id }) => id);
  const charge = useVisitCharge(companyId, visit, messageIds);
  const { transactionId, totalCharged, totalPaid, chargedBookingIds } = charge.status;
  return (
    <ChargeForm
      // What was typed for another state of the charge holds no more, nor do the keys under which it was sent.
      key={[transactionId, totalCharged, totalPaid, ...[...chargedBookingIds].sort()].join()}
      {...props}
      charge={charge}
      context={knowsTerms ? context : { ...context, artistServices: () => null }}
      companyName={useCompanySettings(companyId).companyName}
      {...useFormMoney()}
    />
  );
}
