import { useT } from '#/core/texts/use-t';
import { AwaitedCompany } from '#/features/company-profile/awaited-company';
import { useActiveAccountView } from '#/modules/accounts';

import { CompanyAdminPage } from './company-admin-page';
import { CompanySettingsSection } from './company-settings-section';

export function CompanySettingsPage() {
  const t = useT();
  const { company } = useActiveAccountView();
  return (
    <CompanyAdminPage title={t('quorvane.settings.title')}>
      {() => (company ? <CompanySettingsSection slug={company.slug} /> : <AwaitedCompany />)}
    </CompanyAdminPage>
  );
}
