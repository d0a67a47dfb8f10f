import { useContainer } from '#/container/use-container';
import type { PickedPhoto } from '#/core/photos/pick-photos';

import { useActingCompanyId } from './use-acting-company-id';
import { useContentWrite } from './use-content-write';

export function useUpdateCompanyDescription() {
  const { updateCompanyDescriptionUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({
    send: (text: string) => updateCompanyDescriptionUseCase.execute(companyId, text),
  });
}

export function useUpdateContactWhatsApp() {
  const { updateContactWhatsAppUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({ send: (text: string) => updateContactWhatsAppUseCase.execute(companyId, text) });
}

export function useUploadCompanyPhoto() {
  const { uploadCompanyPhotoUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({
    send: (photo: PickedPhoto) => uploadCompanyPhotoUseCase.execute(companyId, photo),
  });
}
