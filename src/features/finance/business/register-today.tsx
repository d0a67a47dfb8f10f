import { useT } from '#/core/texts/use-t';
import type { CashBreakdown, RegisterDay } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { Row } from '#/ui/business/row';
import { signedMoney } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';

interface RegisterTodayProps {
  cash: CashBreakdown;
  register: RegisterDay | null;
  money: (amount: number) => string;
  canClose: boolean;
  onClose: () => void;
}

/** Today's takings, and the cash that should be in the register. */
export function RegisterToday({ cash, register, money, canClose, onClose }: RegisterTodayProps) {
  const t = useT();
  const open = register?.isOpen ? register : null;
  const taken = (['cash', 'card', 'credit'] as const).filter((kind) => cash[kind] !== 0);
  return (
    <BusinessCard
      title={t('quorvane.finance.register-today')}
      action={
        canClose &&
        open?.sessionId && (
          <TextButton
            title={t('quorvane.finance.close-register')}
            onPress={onClose}
            testID="finance-close-register"
          />
        )
      }
      testID="finance-register"
    >
      {typeof open?.openingAmount === 'number' && (
        <Row label={t('quorvane.finance.opening-amount')} amount={money(open.openingAmount)} />
      )}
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
      {typeof open?.currentExpectedAmount === 'number' && (
        <Row total label={t('quorvane.finance.expected')} amount={money(open.currentExpectedAmount)} />
      )}
      {register && !open && (
        <AppText variant="small" tone="tertiary">
          {t(register.isClosed ? 'quorvane.finance.register-closed' : 'quorvane.finance.register-not-open')}
        </AppText>
      )}
    </BusinessCard>
  );
}
