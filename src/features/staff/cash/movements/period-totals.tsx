import { roundToCents } from '#/core/round-to-cents';
import { useT } from '#/core/texts/use-t';
import type { splitBusinessLines } from '#/modules/cash';
import { BusinessCard } from '#/ui/business/business-card';
import { Row } from '#/ui/business/row';

interface PeriodTotalsProps {
  services: number;
  /** Null as long as they aren't known. */
  others: Pick<ReturnType<typeof splitBusinessLines>, 'otherIncomeTotal' | 'expensesTotal'> | null;
  money: (amount: number) => string;
}

export function PeriodTotals({ services, others, money }: PeriodTotalsProps) {
  const t = useT();
  const amountOf = (amount: number | null) => ({
    amount: amount === null ? '—' : money(amount),
    tone: amount !== null && amount < 0 ? ('danger' as const) : undefined,
  });
  return (
    <BusinessCard testID="movements-totals">
      <Row label={t('quorvane.cash.movements.service-income')} amount={money(services)} />
      <Row
        label={t('quorvane.cash.movements.other-income')}
        {...amountOf(others && others.otherIncomeTotal)}
      />
      <Row label={t('quorvane.cash.movements.expenses')} {...amountOf(others && others.expensesTotal)} />
      <Row
        total
        label={t('quorvane.cash.movements.total')}
        {...amountOf(others && roundToCents(services + others.otherIncomeTotal + others.expensesTotal))}
      />
    </BusinessCard>
  );
}
