import { useT } from '#/core/texts/use-t';
import { useOpenReceipt } from '#/features/cash/data/use-receipts';
import { CashScreen } from '#/features/cash/kit/cash-screen';
import { useCompanySettings } from '#/features/company-settings/use-company-settings';
import { useMoney } from '#/features/company-settings/use-money';
import { MyFinanceCards } from '#/features/finance/mine/my-finance-cards';
import { useMyFinance } from '#/features/finance/use-my-finance';
import { NO_MY_FINANCE } from '#/modules/finance';
import { BusinessButton } from '#/ui/business/business-button';
import { ButtonRow } from '#/ui/business/button-row';
import { FailedRead } from '#/ui/business/failed-read';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

interface MyEarningsProps {
  companyId: string;
  employeeId: string;
  /** YYYY-MM-DD. */
  today: string;
}

/** What the acting artist earns here, and the documents that tell of it. */
export function MyEarnings({ companyId, employeeId, today }: MyEarningsProps) {
  const t = useT();
  const { money, numberFormat } = useMoney(companyId);
  const { companyName, userName: name } = useCompanySettings(companyId);
  const { data, isError, isSyncFailed, refetch } = useMyFinance(companyId, employeeId, today, true);
  const {
    mutateAsync: openReceipt,
    isPending,
    isError: isReceiptFailed,
  } = useOpenReceipt(companyId, companyName);
  const oneAtATime = useOneAtATime();
  const finance = data ?? NO_MY_FINANCE;
  const open = (kind: 'my-monthly' | 'my-commissions') =>
    void oneAtATime(() => openReceipt({ kind, name, date: today }).catch(() => {}));
  return (
    <CashScreen
      title={t('quorvane.cash.mine.title')}
      header={isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} testID="my-earnings-offline" />}
      onRefresh={refetch}
      testID="my-earnings"
    >
      {isError && <FailedRead onRetry={refetch} />}
      <MyFinanceCards
        finance={finance}
        money={money}
        numberFormat={numberFormat}
        companyId={companyId}
        employeeId={employeeId}
        projection={{
          week: finance.earnings?.thisWeek ?? 0,
          month: finance.earnings?.thisMonth ?? 0,
          scheduledThisMonth: 0,
        }}
      />
      <ButtonRow>
        <BusinessButton
          variant="secondary"
          title={t('quorvane.cash.mine.statement')}
          loading={isPending}
          onPress={() => open('my-monthly')}
          testID="my-statement"
        />
        <BusinessButton
          variant="secondary"
          title={t('quorvane.cash.mine.commissions')}
          disabled={isPending}
          onPress={() => open('my-commissions')}
          testID="my-commissions"
        />
      </ButtonRow>
      {isReceiptFailed && <FailureText>{t('quorvane.cash.pdf-failed')}</FailureText>}
    </CashScreen>
  );
}
