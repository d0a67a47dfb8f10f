/*
 * Decides whether the artist form may open and with what data. The outer component settles the
 * session and the right to add or edit, then mounts the inner one under a key of company and
 * artist. The inner one reads the artists and the catalog and chooses between the form, a loading
 * state, a failure with a retry, and the way back to the list. The form is mounted only with its
 * data in hand, so it needs no loading state for either read.
 */
import { useLocalSearchParams } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';
import { useMyArtists } from '#/queries/business-catalog/use-my-artists';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { BackTo } from '#/ui/layout/back-to';

import { ArtistForm } from './artist-form';

/** Changes the artist that the address names, or adds one. */
export function ArtistFormScreen() {
  const { artistId } = useLocalSearchParams<{ artistId?: string }>();
  const session = useActingCompanySession();
  const { addArtist, editArtist } = useBusinessModules();
  if (!session) return null;
  const mayOpen = artistId ? editArtist : addArtist;
  return mayOpen ? (
    <FoundArtistForm
      // What was typed for one artist or company means nothing for another.
      key={`${session.companyId}/${artistId}`}
      companyId={session.companyId}
      artistId={artistId}
    />
  ) : (
    <BackTo list="/my-artists" />
  );
}

function FoundArtistForm({ companyId, artistId }: { companyId: string; artistId?: string }) {
  const t = useT();
  const artists = useMyArtists(companyId);
  const catalog = useMyBusinessCatalog(companyId);
  // Stays undefined for a new artist as well as for an id the list lacks, so the checks below also
  // look at artistId.
  const artist = artists.data?.find(({ id }) => id === artistId);
  // Data already held is enough, even during a refetch, so a refresh in the background does not
  // take the form away. Adding needs the catalog alone.
  if (catalog.data && (artist || !artistId)) {
    return <ArtistForm companyId={companyId} artist={artist} catalog={catalog.data} />;
  }
  const isLoading = artists.isFetching || catalog.isFetching;
  // An id missing from the list counts as unknown only after fetching has ended and the list did
  // not fail. Earlier, a running fetch might still bring the artist.
  if (!isLoading && catalog.data && !artists.isError) return <BackTo list="/my-artists" />;
  return (
    <ClientsScreen
      title={t(artistId ? 'quorvane.business.artist.edit' : 'quorvane.business.artist.new')}
      scroll={false}
    >
      {isLoading ? (
        <Loading />
      ) : (
        <Notice
          text={t('quorvane.business.load-failed')}
          onRetry={() => Promise.all([artists.refetch(), catalog.refetch()])}
        />
      )}
    </ClientsScreen>
  );
}
