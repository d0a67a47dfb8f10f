import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { Row } from '#/ui/business/row';

interface ChargeTotalsProps {
  /** Null while a price can't be read, as is what remains. */
  total: number | null;
  paid: number;
  remaining: number | null;
  money: (amount: number) => string;
}

export function ChargeTotals({ total, paid, remaining, money }: ChargeTotalsProps) {
  const t = useT();
  const amountText = (amount: number | null) => (amount === null ? '—' : money(amount));
  return (
    <BusinessCard testID="charge-totals">
      <Row label={t('quorvane.cash.charge.total')} amount={amountText(total)} />
      {paid > 0 && <Row label={t('quorvane.cash.charge.paid')} amount={money(paid)} />}
      <Row total label={t('quorvane.cash.charge.remaining')} amount={amountText(remaining)} />
    </BusinessCard>
  );
}
