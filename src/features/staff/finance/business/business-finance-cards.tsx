import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { MissingFigures } from '#/features/staff/finance/missing-figures';
import { NamedLine } from '#/features/staff/finance/named-line';
import { type BusinessFinance, pctChange, topDebts } from '#/modules/finance';
import { Amount } from '#/ui/business/amount';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { HiddenAmount } from '#/ui/business/hidden-amount';
import { PercentChange } from '#/ui/business/percent-change';
import { ShareBar } from '#/ui/business/share-bar';
import { Stat, StatGrid } from '#/ui/business/stat';
import { signedMoney } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

import { PaymentMix } from './payment-mix';
import { RegisterToday } from './register-today';
import { RevenueComparison } from './revenue-comparison';

interface BusinessFinanceCardsProps {
  finance: BusinessFinance;
  money: (amount: number) => string;
  /** The company's staff open and close the register's day themselves. */
  requiresCashRegister: boolean;
  canCloseCash: boolean;
  onCloseCash: () => void;
  onPayArtist?: (employeeId: string) => void;
  onOpenActivity?: () => void;
  /** Reads again what is missing; left out as long as it may still come. */
  onRetry?: () => unknown;
}

/** How a business stands, each card as soon as its figures are known. */
export function BusinessFinanceCards(props: BusinessFinanceCardsProps) {
  const { finance, money, requiresCashRegister, canCloseCash } = props;
  const { onCloseCash, onPayArtist, onOpenActivity, onRetry } = props;
  const { revenue, cash, register, balances, stats, balance } = finance;
  const t = useT();
  const missing = (title: TranslationKey) => <MissingFigures title={t(title)} onRetry={onRetry} />;
  const debts = balances && topDebts(balances);
  const clients = stats ? stats.newClientsCount + stats.returningClientsCount : 0;
  return (
    <>
      {cash && requiresCashRegister && (
        <RegisterToday
          cash={cash}
          register={register}
          money={money}
          canClose={canCloseCash}
          onClose={onCloseCash}
          onRetry={onRetry}
        />
      )}
      {cash ? (
        <PaymentMix cash={cash} money={money} />
      ) : (
        missing(requiresCashRegister ? 'quorvane.finance.register-today' : 'quorvane.finance.mix-title')
      )}
      {revenue ? (
        <BusinessCard title={t('quorvane.finance.income-month')}>
          <View style={styles.income}>
            <HiddenAmount text={money(revenue.thisMonth)} testID="finance-income" />
            <PercentChange change={pctChange(revenue.thisMonth, revenue.previousMonth)} />
          </View>
          {stats && (
            <Note>{t('quorvane.finance.average-ticket', { amount: money(stats.averageTicket) })}</Note>
          )}
        </BusinessCard>
      ) : (
        missing('quorvane.finance.income-month')
      )}
      {revenue && <RevenueComparison revenue={revenue} />}
      {stats ? (
        <BusinessCard title={t('quorvane.finance.balance-month')}>
          <HiddenAmount
            text={signedMoney(stats.monthlyBalance, money)}
            tone={stats.monthlyBalance < 0 ? 'danger' : 'success'}
            testID="finance-month-balance"
          />
          <Note>{t('quorvane.finance.balance-month-hint')}</Note>
        </BusinessCard>
      ) : (
        missing('quorvane.finance.balance-month')
      )}
      {balance !== null ? (
        <BusinessCard title={t('quorvane.finance.register-balance')}>
          <HiddenAmount text={money(balance)} testID="finance-register-balance" />
          <Note>{t('quorvane.finance.register-balance-hint')}</Note>
        </BusinessCard>
      ) : (
        missing('quorvane.finance.register-balance')
      )}
      {stats && stats.employeeRanking.length > 0 && (
        <BusinessCard title={t('quorvane.finance.ranking')} testID="finance-ranking">
          {stats.employeeRanking.map(({ employeeId, employeeName, revenue: brought }, index) => (
            <NamedLine
              key={employeeId ?? `${index}`}
              before={
                <AppText bold tone="tertiary" style={styles.rank}>
                  {index + 1}
                </AppText>
              }
              name={employeeName}
            >
              <Amount value={brought} money={money} />
            </NamedLine>
          ))}
        </BusinessCard>
      )}
      {stats && clients > 0 && (
        <BusinessCard title={t('quorvane.finance.clients-month')} testID="finance-clients">
          <StatGrid>
            <Stat label={t('quorvane.finance.returning')} value={`${stats.returningClientsCount}`} />
            <Stat label={t('quorvane.finance.new')} value={`${stats.newClientsCount}`} />
          </StatGrid>
          <ShareBar share={stats.returningClientsCount / clients} />
        </BusinessCard>
      )}
      {debts ? (
        <BusinessCard title={t('quorvane.finance.owed-to')} testID="finance-debts">
          {debts.length === 0 && <AppText tone="secondary">{t('quorvane.finance.no-debts')}</AppText>}
          {debts.map(({ partyId, partyName, balance: owed }, index) => (
            <NamedLine key={partyId ?? `${index}`} name={partyName}>
              <Amount value={owed} money={money} />
              {onPayArtist && partyId !== null && (
                <TextButton
                  title={t('quorvane.cash.employee.repayment')}
                  label={[t('quorvane.cash.employee.repayment'), partyName].join(' · ')}
                  onPress={() => onPayArtist(partyId)}
                  testID={`finance-pay-${partyId}`}
                />
              )}
            </NamedLine>
          ))}
        </BusinessCard>
      ) : (
        missing('quorvane.finance.owed-to')
      )}
      {onOpenActivity && (
        <BusinessCard title={t('quorvane.cash.movements.title')}>
          <Note>{t('quorvane.finance.activity-hint')}</Note>
          <BusinessButton
            variant="secondary"
            title={t('quorvane.finance.activity-open')}
            onPress={onOpenActivity}
            testID="finance-movements"
          />
        </BusinessCard>
      )}
    </>
  );
}

function Note({ children }: { children: ReactNode }) {
  return (
    <AppText variant="small" tone="tertiary">
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  income: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.md },
  rank: { minWidth: 20, fontVariant: ['tabular-nums'] },
});
