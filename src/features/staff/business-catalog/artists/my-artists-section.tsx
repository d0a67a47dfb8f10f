import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { useMyArtists } from '#/queries/business-catalog/use-my-artists';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { MyArtistRow } from './my-artist-row';

/** Who works for the business. */
export function MyArtistsSection({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  const { addArtist, editArtist } = useBusinessModules();
  const artists = useMyArtists(companyId);
  const catalog = useMyBusinessCatalog(companyId);
  const add = () => router.push('/artist-form');

  return (
    <ClientsScreen
      title={t('quorvane.business.artists')}
      backTestID="my-artists-back"
      right={
        addArtist && (
          <IconButton
            icon="add"
            label={t('quorvane.business.artist.new')}
            onPress={add}
            testID="my-artists-add"
          />
        )
      }
      header={artists.data && artists.isError && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      onRefresh={() => Promise.all([artists.refetch(), catalog.refetch()])}
      testID="my-artists"
    >
      {artists.isPending && <Loading />}
      {artists.isError && !artists.data && (
        <Notice text={t('quorvane.business.load-failed')} onRetry={artists.refetch} />
      )}
      {artists.data?.length === 0 && (
        <Notice icon="people-outline" text={t('quorvane.business.artist.empty')}>
          {addArtist && <BusinessButton title={t('quorvane.business.artist.new')} onPress={add} />}
        </Notice>
      )}
      {artists.data && artists.data.length > 0 && (
        <BusinessCard rows>
          {artists.data.map((artist) => (
            <MyArtistRow
              key={artist.id}
              artist={artist}
              catalog={catalog.data}
              onPress={
                editArtist
                  ? () => router.push({ pathname: '/artist-form', params: { artistId: artist.id } })
                  : undefined
              }
            />
          ))}
        </BusinessCard>
      )}
    </ClientsScreen>
  );
}
