import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import { type ArtistSave, ArtistSaveError, type MyArtist, type TermsEdits } from '#/modules/business-catalog';

import { useSaveArtist, useSaveArtistServiceTerms } from './use-artist-writes';

interface ArtistForm extends ArtistSave {
  /** None for whoever may not change terms. */
  edits: TermsEdits;
  /** Left out when the role stays. */
  saveRole?: (artist: MyArtist) => Promise<unknown>;
}

export interface ArtistFormOutcome {
  /** Where it stopped, if it did. What comes before that is saved. */
  failure: { step: 'artist' | 'terms' | 'role'; error: unknown } | null;
  /** The form is done with. A new artist is invited by then, and the terms can still be set later. */
  isFinished: boolean;
  saved?: MyArtist;
}

/**
 * Saves what an artist's form holds: the artist, then the terms, then the role. Each step can be repeated, so that
 * another try begins anew.
 */
export function useSaveArtistForm(companyId: string) {
  const { rightsRenewal } = useContainer();
  const { mutateAsync: saveArtist } = useSaveArtist(companyId);
  const { mutateAsync: saveTerms } = useSaveArtistServiceTerms(companyId);
  return useMutation({
    mutationFn: async ({ edits, saveRole, ...input }: ArtistForm): Promise<ArtistFormOutcome> => {
      let step: 'artist' | 'terms' | 'role' = 'artist';
      let saved: MyArtist | undefined;
      try {
        const artist = await saveArtist(input);
        saved = artist;
        // Whoever needs no invitation may be the sender, whose token then tells which artist that is.
        if (input.draft.email !== undefined && artist.status === 'active') await rightsRenewal.renew();
        step = 'terms';
        const isTaken = (id: string) =>
          !artist.serviceIds.includes(id) && input.draft.services?.[id] !== false;
        // They would be left out without a word.
        if (Object.keys(edits).some(isTaken)) throw new ArtistSaveError(CHANGED_MEANWHILE);
        if (Object.keys(edits).length > 0) {
          await saveTerms({ artistId: artist.id, serviceIds: artist.serviceIds, edits });
        }
        step = 'role';
        await saveRole?.(artist);
        return { failure: null, isFinished: true, saved };
      } catch (error) {
        return { failure: { step, error }, isFinished: step === 'terms' && input.id === undefined, saved };
      }
    },
  });
}
