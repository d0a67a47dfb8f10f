import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { PickedPhoto } from '#/core/photos/pick-photos';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { normalizeWhatsApp } from '#/modules/company-content';
import type { CompanyProfile } from '#/modules/company-profile';
import { refreshAfterContentChange } from '#/queries/company-content/refresh-after-content-change';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';
import { COMPANY_PROFILES_KEY } from '#/queries/company-profile/use-company-profile';

export function useUpdateCompanyDescription() {
  const { updateCompanyDescriptionUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: (text: string) => updateCompanyDescriptionUseCase.execute(companyId, text),
    show: (client, text) => showInProfile(client, companyId, { description: text.trim() }),
    refresh: refreshAfterContentChange,
  });
}

export function useUpdateContactWhatsApp() {
  const { updateContactWhatsAppUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: (text: string) => updateContactWhatsAppUseCase.execute(companyId, text),
    show: (client, text) => showInProfile(client, companyId, { contactWhatsApp: normalizeWhatsApp(text) }),
    refresh: refreshAfterContentChange,
  });
}

export function useUploadCompanyPhoto() {
  const { uploadCompanyPhotoUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: (photo: PickedPhoto) => uploadCompanyPhotoUseCase.execute(companyId, photo),
    refresh: refreshAfterContentChange,
  });
}

/** What was saved shows also when the profile can't be read again. */
async function showInProfile(
  client: QueryClient,
  companyId: string,
  saved: Partial<CompanyProfile>,
): Promise<void> {
  const queryKey = COMPANY_PROFILES_KEY;
  await client.cancelQueries({ queryKey });
  client.setQueriesData<CompanyProfile>({ queryKey }, (profile) =>
    profile?.id === companyId ? { ...profile, ...saved } : profile,
  );
}
