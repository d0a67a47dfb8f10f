import { useLanguage, useT } from '#/core/texts/use-t';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import type { ChargeStatus } from '#/modules/cash';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';

import { ChargeTotals } from './charge-totals';
import { ChargedVisitActions } from './charged-visit-actions';
import { useVisitCharge } from './use-visit-charge';
import type { VisitAddress } from './use-visit-to-charge';

interface GoneVisitChargeProps extends VisitAddress {
  status: ChargeStatus;
  onRefresh: () => Promise<unknown>;
}

/** The charge of a visit that was deleted all the same: it can still be taken back. */
export function GoneVisitCharge({ access, group, date, today, status, onRefresh }: GoneVisitChargeProps) {
  const { companyId } = access.owner;
  const t = useT();
  const language = useLanguage();
  const { money } = useMoney(companyId);
  const { companyName } = useCompanySettings(companyId);
  const charge = useVisitCharge(companyId, { group, bookings: [], status });
  const { totalCharged, totalPaid, remainingBalance, chargedBookingIds } = charge.status;
  const isCancelled = chargedBookingIds.length === 0;
  return (
    <CashScreen title={t('quorvane.cash.charge.title')} testID="charge" onRefresh={onRefresh}>
      <AppText role="heading" variant="title">
        {dayLabel(date, language)}
      </AppText>
      <AppText role="status">
        {t(isCancelled ? 'quorvane.cash.charge.gone-cancelled' : 'quorvane.cash.charge.gone')}
      </AppText>
      {!isCancelled && (
        <ChargeTotals total={totalCharged} paid={totalPaid} remaining={remainingBalance} money={money} />
      )}
      <ChargedVisitActions
        companyId={companyId}
        companyName={companyName}
        clientId={null}
        date={date}
        today={today}
        charge={charge}
      />
    </CashScreen>
  );
}
