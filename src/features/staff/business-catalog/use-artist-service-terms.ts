import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { businessKey } from '#/queries/business-catalog/business-key';

/**
 * An artist's own terms; nothing for a new artist. No terms are an answer only once the server has given it: what the
 * device holds may be older than the artist.
 */
export function useArtistServiceTerms(
  companyId: string,
  artistId: string | null | undefined,
  enabled = true,
) {
  const { getLocalArtistServiceTermsUseCase, syncArtistServiceTermsUseCase } = useContainer();
  const id = artistId ?? '';
  return useLocalFirst(
    [...businessKey(companyId), 'artist-terms', id || 'new'],
    () => getLocalArtistServiceTermsUseCase.execute(companyId, id),
    () => syncArtistServiceTermsUseCase.execute(companyId, id),
    { enabled: enabled && id !== '' },
  );
}
