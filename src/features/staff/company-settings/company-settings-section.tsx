import { useCompanyProfile } from '#/queries/company-profile/use-company-profile';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { CompanySettings } from './company-settings';

interface CompanySettingsSectionProps {
  slug: string;
  /** Hears whether something is changed and not saved. */
  onDirtyChange?: (isDirty: boolean) => void;
}

/** How the company presents itself to whoever finds it. */
export function CompanySettingsSection({ slug, onDirtyChange }: CompanySettingsSectionProps) {
  const profile = useCompanyProfile(slug);
  if (profile.data) return <CompanySettings profile={profile.data} onDirtyChange={onDirtyChange} />;
  return profile.isError ? <Notice onRetry={profile.refetch} /> : <Loading />;
}
