import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { CloseDayPanel } from '#/features/staff/cash/close-day/close-day-panel';
import type { CashGateStep } from '#/modules/cash';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { BusinessButton } from '#/ui/business/business-button';
import { dayInText, dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';

import { OpenToday } from './open-today';
import { ReopenToday } from './reopen-today';

export interface GateStepProps {
  companyId: string;
  step: CashGateStep;
  /** YYYY-MM-DD. */
  today: string;
  canReopen: boolean;
}

/** Says what has to happen with the register, and lets people do it. What they write has the gate checked again. */
export function GateStep({ companyId, step, today, canReopen }: GateStepProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  switch (step.kind) {
    case 'bill-pending': {
      const { date, count } = step;
      const text = count === 1 ? 'quorvane.cash.gate.bill-one' : 'quorvane.cash.gate.bill-many';
      return (
        <>
          <StepText
            title={t('quorvane.cash.gate.bill-title')}
            hint={t(text, { n: count, day: dayInText(date, language) })}
          />
          <BusinessButton
            title={t('quorvane.cash.gate.go-bill')}
            onPress={() => router.push({ pathname: '/cobros', params: { date } })}
            testID="gate-go-bill"
          />
        </>
      );
    }
    case 'close-prior': {
      const { sessionId, date } = step;
      return (
        <>
          <StepText
            title={t('quorvane.cash.gate.close-title', { day: dayInText(date, language) })}
            hint={t('quorvane.cash.gate.close-hint')}
          />
          <MoneyForm key={sessionId} companyId={companyId}>
            <CloseDayPanel companyId={companyId} sessionId={sessionId} date={date} showEntries />
          </MoneyForm>
        </>
      );
    }
    case 'open-today':
      return (
        <>
          <StepText
            title={t('quorvane.cash.gate.open-title')}
            hint={t('quorvane.cash.gate.open-hint', { day: dayLabel(today, language) })}
          />
          <MoneyForm companyId={companyId}>
            <OpenToday companyId={companyId} today={today} />
          </MoneyForm>
        </>
      );
    case 'reopen-today':
      return (
        <>
          <StepText
            title={t('quorvane.cash.gate.reopen-title')}
            hint={t(canReopen ? 'quorvane.cash.gate.reopen-hint' : 'quorvane.cash.gate.reopen-ask')}
          />
          {canReopen && <ReopenToday companyId={companyId} sessionId={step.sessionId} />}
        </>
      );
    default:
      return null;
  }
}

function StepText({ title, hint }: { title: string; hint: string }) {
  return (
    <>
      <AppText role="heading" aria-level={2} variant="heading">
        {title}
      </AppText>
      <AppText tone="secondary">{hint}</AppText>
    </>
  );
}
