import { useT } from '#/core/texts/use-t';
import { MissingFigures } from '#/features/staff/finance/missing-figures';
import { NamedLine } from '#/features/staff/finance/named-line';
import { type FinanceProjection, type MyFinance, pctChange } from '#/modules/finance';
import { Amount } from '#/ui/business/amount';
import { BusinessCard } from '#/ui/business/business-card';
import { Row } from '#/ui/business/row';
import { StatGrid } from '#/ui/business/stat';
import { AppText } from '#/ui/kit/app-text';

import { DailyTrend } from './daily-trend';
import { Earned } from './earned';
import { Goal } from './goal';

interface MyFinanceCardsProps {
  finance: MyFinance;
  money: (amount: number) => string;
  companyId: string;
  employeeId: string;
  /** Null as long as nobody can tell. */
  projection: FinanceProjection | null;
  /** Reads again what is missing; left out as long as it may still come. */
  onRetry?: () => unknown;
}

/** What one of the staff earns, and will have earned. */
export function MyFinanceCards(props: MyFinanceCardsProps) {
  const { finance, money, companyId, employeeId, projection, onRetry } = props;
  const { earnings, goal, activity } = finance;
  const t = useT();
  const n = projection?.scheduledThisMonth ?? 0;
  // Services without a code were charged with a dash in its place.
  const detailOf = (clientName: string | null, code: string | null) =>
    clientName && code && code !== '—' ? `${clientName} · ${code}` : (clientName ?? undefined);
  return (
    <>
      {earnings ? (
        <BusinessCard title={t('quorvane.finance.earnings')} testID="my-earned">
          <StatGrid>
            <Earned label={t('quorvane.finance.period-today')} amount={money(earnings.today)} change={null} />
            <Earned
              label={t('quorvane.finance.period-week')}
              amount={money(earnings.thisWeek)}
              change={pctChange(earnings.thisWeek, earnings.previousWeek)}
            />
            <Earned
              label={t('quorvane.finance.period-month')}
              amount={money(earnings.thisMonth)}
              change={pctChange(earnings.thisMonth, earnings.previousMonth)}
            />
          </StatGrid>
        </BusinessCard>
      ) : (
        <MissingFigures title={t('quorvane.finance.earnings')} onRetry={onRetry} />
      )}
      <BusinessCard
        title={t(projection ? 'quorvane.finance.projection' : 'quorvane.finance.goal-placeholder')}
        testID="my-projection"
      >
        {projection && (
          <>
            <AppText variant="small" tone="tertiary">
              {t('quorvane.finance.projection-hint')}
            </AppText>
            <Row label={t('quorvane.finance.projection-week')} amount={money(projection.week)} />
            <Row label={t('quorvane.finance.projection-month')} amount={money(projection.month)} />
          </>
        )}
        {n > 0 && (
          <AppText variant="small" tone="tertiary">
            {n === 1
              ? t('quorvane.finance.projection-count-one')
              : t('quorvane.finance.projection-count-many', { n })}
          </AppText>
        )}
        <Goal
          goal={goal}
          earned={earnings?.thisMonth}
          money={money}
          companyId={companyId}
          employeeId={employeeId}
        />
      </BusinessCard>
      {activity && activity.dailyTrend.length > 0 && (
        <BusinessCard title={t('quorvane.finance.last-7-days')}>
          <DailyTrend days={activity.dailyTrend} money={money} />
        </BusinessCard>
      )}
      {activity ? (
        <BusinessCard title={t('quorvane.finance.recent-movements')} testID="my-movements">
          {activity.recentMovements.length === 0 && (
            <AppText tone="secondary">{t('quorvane.finance.no-movements')}</AppText>
          )}
          {activity.recentMovements.map(
            ({ createdAt, description, amount, clientName, serviceShortCode }, index) => (
              <NamedLine
                key={`${createdAt} ${index}`}
                name={description}
                detail={detailOf(clientName, serviceShortCode)}
              >
                <Amount signed value={amount} money={money} />
              </NamedLine>
            ),
          )}
        </BusinessCard>
      ) : (
        <MissingFigures title={t('quorvane.finance.recent-movements')} onRetry={onRetry} />
      )}
    </>
  );
}
