import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useCompanyClock } from '#/modules/accounts';
import type { BookingDetail } from '#/modules/agenda';
import { amountToCollect, isChargeable, visitChargeEntry, visitChargeState } from '#/modules/cash';
import { useCanCharge } from '#/queries/charge-statuses/use-can-charge';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';
import { useMoney } from '#/queries/company-settings/use-money';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';

const BUTTONS = {
  none: 'quorvane.agenda.charge.action',
  pending: 'quorvane.agenda.charge.settle',
  paid: 'quorvane.agenda.charge.view',
  unread: 'quorvane.agenda.charge.view',
} as const;

interface ChargeCardProps {
  companyId: string;
  booking: BookingDetail;
  disabled: boolean;
}

/** Whether the visit is paid, and the way to its charge. */
export function ChargeCard({ companyId, booking, disabled }: ChargeCardProps) {
  const t = useT();
  const router = useRouter();
  const { money } = useMoney(companyId);
  const { today } = useCompanyClock();
  const canBill = useCanCharge(companyId);
  const { bookingGroupId: group, date, services } = booking;
  const { data: statuses } = useChargeStatuses(companyId, date.slice(0, 7), canBill);
  const status = statuses?.get(group);
  const state = statuses ? visitChargeState(status, services) : 'unread';
  const anyChargeable = services.some((service) => isChargeable(service.status));
  const entry = visitChargeEntry({ canBill, state, anyChargeable, visitDate: date, today });
  if (!entry.show) return null;

  const open = () =>
    router.push({
      pathname: '/cobro',
      params: { group, date, ...(entry.cashToday && { cashToday: '1' }) },
    });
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
        onPress={open}
        testID="booking-charge"
      />
    </BusinessCard>
  );
}
