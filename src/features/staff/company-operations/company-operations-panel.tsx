import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { BusinessButton } from '#/ui/business/business-button';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { CompanyOperationsForm } from './company-operations-form';
import { useCompanyOperationsForm } from './use-company-operations-form';

/** How the company works: what applies to all its services, clients and messages. */
export function CompanyOperationsPanel({ companyId }: { companyId: string }) {
  const t = useT();
  const reservations = useActingCompanySession()?.fullService ?? false;
  const form = useCompanyOperationsForm(companyId);
  const { value, saving } = form;

  if (form.isLoading) return <Loading />;
  if (!value) {
    return (
      <Notice
        text={t('quorvane.operations.load-failed')}
        onRetry={form.reload}
        retryTestID="operations-retry"
      />
    );
  }
  return (
    <MoneyForm companyId={companyId}>
      {form.offline && (
        <AppText variant="small" tone="secondary" testID="operations-offline">
          {t('quorvane.operations.offline')}
        </AppText>
      )}
      <CompanyOperationsForm
        value={value}
        reservations={reservations}
        errors={form.errors}
        onChange={form.change}
        onUseMyLocation={form.locate}
        locating={form.locating}
        locationNotice={form.locationNotice}
      />
      {form.saved && (
        <AppText tone="success" role="status" testID="operations-saved">
          {t('quorvane.operations.saved')}
        </AppText>
      )}
      <BusinessButton
        title={t(saving ? 'quorvane.common.saving' : 'quorvane.operations.save')}
        disabled={!form.dirty || saving}
        onPress={form.submit}
        testID="operations-save"
      />
    </MoneyForm>
  );
}
