import {
  hasFullService,
  useActingCompanySession,
  useActiveAccountView,
  useBusinessModules,
} from '#/modules/accounts';
import { useCompanyProfile } from '#/queries/company-profile/use-company-profile';

/** Whether a business is led through its first steps, as those are that only present themselves here, and its profile. */
export function useGuidedProfile(companyId: string) {
  const session = useActingCompanySession();
  const { editCategories, createService, addArtist, companySettings } = useBusinessModules();
  const { company } = useActiveAccountView();
  const isGuided =
    editCategories && createService && addArtist && companySettings && !hasFullService(session, companyId);
  const { data: profile, isLoading } = useCompanyProfile(isGuided ? company?.slug : undefined);
  return { isGuided, profile, isLoading };
}
