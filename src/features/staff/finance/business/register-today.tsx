import { useT } from '#/core/texts/use-t';
import { type CashBreakdown, CLIENT_PAYMENT_METHODS, type RegisterDay } from '#/modules/finance';
import { Row } from '#/ui/business/row';
import { signedMoney } from '#/ui/format/money';

import { RegisterCard } from './register-card';

interface RegisterTodayProps {
  cash: CashBreakdown;
  register: RegisterDay | null;
  money: (amount: number) => string;
  canClose: boolean;
  onClose: () => void;
  onRetry?: () => unknown;
}

/** Today's register with all of today's takings. */
export function RegisterToday({ cash, register, money, canClose, onClose, onRetry }: RegisterTodayProps) {
  const t = useT();
  const taken = CLIENT_PAYMENT_METHODS.filter((kind) => cash[kind] !== 0);
  return (
    <RegisterCard
      register={register}
      money={money}
      onClose={canClose ? onClose : undefined}
      onRetry={onRetry}
      testID="finance-register"
      closeTestID="finance-close-register"
    >
      {taken.map((kind) => (
        <Row key={kind} label={t(`quorvane.finance.${kind}`)} amount={money(cash[kind])} />
      ))}
      <Row total label={t('quorvane.finance.total')} amount={money(cash.total)} />
      {cash.adjustment !== 0 && (
        <>
          <Row label={t('quorvane.finance.adjustment')} amount={signedMoney(cash.adjustment, money)} />
          <Row total label={t('quorvane.finance.net-total')} amount={money(cash.netTotal)} />
        </>
      )}
    </RegisterCard>
  );
}
