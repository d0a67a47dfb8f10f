import type { ReactNode } from 'react';

import { useT } from '#/core/texts/use-t';
import type { RegisterDay } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { Row } from '#/ui/business/row';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';

interface RegisterCardProps {
  /** Null as long as it isn't known. */
  register: RegisterDay | null;
  money: (amount: number) => string;
  /** Left out, nobody can close it here. */
  onClose?: () => void;
  /** Reads the register again, which could not be read. */
  onRetry?: () => unknown;
  testID: string;
  closeTestID: string;
  /** What was taken today. */
  children: ReactNode;
}

/** Today's register, and the cash that should be in it. */
export function RegisterCard(props: RegisterCardProps) {
  const { register, money, onClose, onRetry, testID, closeTestID, children } = props;
  const t = useT();
  // A day that was closed may still say that it is open.
  const open = register?.isOpen && !register.isClosed ? register : null;
  return (
    <BusinessCard
      title={t('quorvane.finance.register-today')}
      action={
        onClose &&
        open?.sessionId && (
          <TextButton title={t('quorvane.finance.close-register')} onPress={onClose} testID={closeTestID} />
        )
      }
      testID={testID}
    >
      {typeof open?.openingAmount === 'number' && (
        <Row label={t('quorvane.finance.opening-amount')} amount={money(open.openingAmount)} />
      )}
      {children}
      {typeof open?.currentExpectedAmount === 'number' && (
        <Row
          total
          label={t('quorvane.finance.expected')}
          amount={money(open.currentExpectedAmount)}
          tone={open.currentExpectedAmount < 0 ? 'danger' : undefined}
        />
      )}
      {!register && onRetry && <FailedRead onRetry={onRetry} />}
      {register && !open && (
        <AppText variant="small" tone="tertiary">
          {t(register.isClosed ? 'quorvane.finance.register-closed' : 'quorvane.finance.register-not-open')}
        </AppText>
      )}
    </BusinessCard>
  );
}
