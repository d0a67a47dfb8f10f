import { useT } from '#/core/texts/use-t';
import { useOpenReceipt } from '#/features/staff/cash/data/use-receipts';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { MyFigures } from '#/features/staff/finance/mine/my-figures';
import { MyFinanceCards } from '#/features/staff/finance/mine/my-finance-cards';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { useMyFinance } from '#/queries/finance/use-my-finance';
import { BusinessButton } from '#/ui/business/business-button';
import { ButtonRow } from '#/ui/business/button-row';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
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
  const { money } = useMoney(companyId);
  const { companyName, userName: name } = useCompanySettings(companyId);
  const agenda = useAgendaAccess();
  const finance = useMyFinance(companyId, employeeId, today, true);
  const receipt = useOpenReceipt(companyId, companyName);
  const oneAtATime = useOneAtATime();
  const { data, refetch } = finance;
  const open = (kind: 'my-monthly' | 'my-commissions') =>
    void oneAtATime(() => receipt.mutateAsync({ kind, name, date: today }).catch(() => {}));
  return (
    <CashScreen
      title={t('quorvane.cash.mine.title')}
      header={
        data &&
        finance.isSyncFailed && (
          <OfflineStrip text={t('quorvane.cash.offline')} testID="my-earnings-offline" />
        )
      }
      onRefresh={refetch}
      testID="my-earnings"
    >
      {data && agenda && (
        <MyFigures access={agenda} employeeId={employeeId} today={today} finance={finance} />
      )}
      {data && !agenda && (
        <MyFinanceCards
          finance={data}
          money={money}
          companyId={companyId}
          employeeId={employeeId}
          projection={null}
          onRetry={finance.isSyncSettled ? refetch : undefined}
        />
      )}
      {finance.isPending && <Loading />}
      {finance.isError && <Notice onRetry={refetch} />}
      <ButtonRow>
        <BusinessButton
          variant="secondary"
          title={t('quorvane.cash.mine.statement')}
          loading={receipt.isPending}
          onPress={() => open('my-monthly')}
          testID="my-statement"
        />
        <BusinessButton
          variant="secondary"
          title={t('quorvane.cash.mine.commissions')}
          disabled={receipt.isPending}
          onPress={() => open('my-commissions')}
          testID="my-commissions"
        />
      </ButtonRow>
      {receipt.isError && <FailureText>{t('quorvane.cash.pdf-failed')}</FailureText>}
    </CashScreen>
  );
}
