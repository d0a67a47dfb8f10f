import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { ArtistSave, ArtistTermsSave } from '#/modules/business-catalog';
import { agendaKey } from '#/queries/agenda/agenda-key';
import { refreshCatalog } from '#/queries/business-catalog/refresh-catalog';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

/** For one form: after a new artist was saved without the photo, the next try changes that artist. */
export function useSaveArtist(companyId: string) {
  const { saveArtistUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: ArtistSave) => saveArtistUseCase.execute(companyId, input)),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useSetArtistActive(companyId: string) {
  const { setArtistActiveUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, isActive }: { id: string; isActive: boolean }) =>
      setArtistActiveUseCase.execute(companyId, id, isActive),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useResendArtistInvitation(companyId: string) {
  const { resendArtistInvitationUseCase } = useContainer();
  return useMutation({
    mutationFn: (id: string) => resendArtistInvitationUseCase.execute(companyId, id),
  });
}

export function useSaveArtistServiceTerms(companyId: string) {
  const { setArtistServiceTermsUseCase } = useContainer();
  return useRefreshedWrite({
    send: (input: ArtistTermsSave) => setArtistServiceTermsUseCase.execute(companyId, input),
    refresh: async (client) => {
      await refreshAfterWrite(client, [[...agendaKey(companyId), 'calendar-lists']]);
      void refreshCatalog(client, companyId);
    },
  });
}
