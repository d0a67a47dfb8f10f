import { useT } from '#/core/texts/use-t';
import type { VisitService } from '#/modules/agenda';
import { amountToCollect } from '#/modules/cash';
import { useMoney } from '#/queries/company-settings/use-money';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';

import type { BookingCharge } from './use-booking-charge';

const BUTTONS = {
  none: 'quorvane.agenda.charge.action',
  pending: 'quorvane.agenda.charge.settle',
  paid: 'quorvane.agenda.charge.view',
  unread: 'quorvane.agenda.charge.view',
} as const;

interface ChargeCardProps {
  companyId: string;
  services: readonly VisitService[];
  charge: BookingCharge;
  disabled: boolean;
}

/** Whether the visit is paid, and the way to its charge. */
export function ChargeCard({ companyId, services, charge, disabled }: ChargeCardProps) {
  const t = useT();
  const { money } = useMoney(companyId);
  const { status, state } = charge;
  if (!charge.isShown) return null;
  return (
    <BusinessCard title={t('quorvane.agenda.charge.title')} testID="booking-charge-card">
      {state !== 'none' && (
        <AppText testID="booking-charge-state">
          {state === 'unread' && '—'}
          {state === 'paid' && `💰 ${t('quorvane.agenda.charge.paid')}`}
          {state === 'pending' &&
            `💰 ${t('quorvane.agenda.charge.pending', { amount: money(amountToCollect(status, services)) })}`}
        </AppText>
      )}
      <BusinessButton
        variant={state === 'paid' ? 'secondary' : 'primary'}
        title={t(BUTTONS[state])}
        disabled={disabled}
        onPress={charge.open}
        testID="booking-charge"
      />
    </BusinessCard>
  );
}
