import { useT } from '#/core/texts/use-t';
import { CompanyAdminPage } from '#/features/staff/company-settings/company-admin-page';

import { CompanyOperationsPanel } from './company-operations-panel';

export function CompanyOperationsPage() {
  const t = useT();
  return (
    <CompanyAdminPage title={t('quorvane.operations.title')}>
      {(companyId) => <CompanyOperationsPanel companyId={companyId} />}
    </CompanyAdminPage>
  );
}
