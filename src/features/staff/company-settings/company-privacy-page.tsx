/*
 * Puts the privacy switches into the company admin frame; the section's hooks find the acting
 * company themselves, so the id is ignored.
 */
import { useT } from '#/core/texts/use-t';

import { CompanyAdminPage } from './company-admin-page';
import { CompanyPrivacySection } from './company-privacy-section';

export function CompanyPrivacyPage() {
  const t = useT();
  return (
    <CompanyAdminPage title={t('quorvane.privacy.title')}>{() => <CompanyPrivacySection />}</CompanyAdminPage>
  );
}
