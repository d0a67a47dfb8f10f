/*
 * Frames the company's settings, with room for content above them and a footer. The settings need
 * the company's slug, so until the active account view has a company, a waiting state takes their
 * place. What is given as above shows in both cases.
 */
import type { ReactNode } from 'react';

import { useT } from '#/core/texts/use-t';
import { AwaitedCompany } from '#/features/shared/company-profile/awaited-company';
import { useActiveAccountView } from '#/modules/accounts';

import { CompanyAdminPage } from './company-admin-page';
import { CompanySettingsSection } from './company-settings-section';

interface CompanySettingsPageProps {
  above?: ReactNode;
  footer?: ReactNode;
  /** Hears whether something is changed and not saved. */
  onDirtyChange?: (isDirty: boolean) => void;
}

export function CompanySettingsPage({ above, footer, onDirtyChange }: CompanySettingsPageProps) {
  const t = useT();
  // The frame depends on the acting session, while the slug comes from here, so the frame can be
  // there before the company is.
  const { company } = useActiveAccountView();
  return (
    <CompanyAdminPage title={t('quorvane.settings.title')} footer={footer}>
      {() => (
        <>
          {above}
          {company ? (
            <CompanySettingsSection slug={company.slug} onDirtyChange={onDirtyChange} />
          ) : (
            <AwaitedCompany />
          )}
        </>
      )}
    </CompanyAdminPage>
  );
}
