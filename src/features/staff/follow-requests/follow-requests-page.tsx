import { useT } from '#/core/texts/use-t';
import { CompanyAdminPage } from '#/features/staff/company-settings/company-admin-page';

import { FollowRequestsSection } from './follow-requests-section';

export function FollowRequestsPage() {
  const t = useT();
  return (
    <CompanyAdminPage title={t('quorvane.follow-requests.title')} scroll={false}>
      {(companyId) => <FollowRequestsSection companyId={companyId} />}
    </CompanyAdminPage>
  );
}
