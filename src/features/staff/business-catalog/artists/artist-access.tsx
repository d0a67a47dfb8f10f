import { useT } from '#/core/texts/use-t';
import {
  useResendArtistInvitation,
  useSetArtistActive,
} from '#/features/staff/business-catalog/use-artist-writes';
import type { MyArtist } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { showAlert } from '#/ui/kit/show-alert';
import { useLeave } from '#/ui/layout/use-leave';

interface ArtistAccessProps {
  companyId: string;
  artist: MyArtist;
  disabled: boolean;
  /** Does it unless something else of the form is being written, and tells when it fails. */
  run: (write: () => Promise<unknown>) => void;
}

/** Invites an artist once more, and decides who may enter the business and be booked. */
export function ArtistAccess({ companyId, artist, disabled, run }: ArtistAccessProps) {
  const t = useT();
  const leave = useLeave();
  const invitation = useResendArtistInvitation(companyId);
  const activation = useSetArtistActive(companyId);
  const { id, name, email, isActive, status, upcomingBookings } = artist;

  const resend = async () => {
    await invitation.mutateAsync(id);
    showAlert({
      title: t('quorvane.business.artist.resent-title'),
      message: t('quorvane.business.artist.added', { email: email ?? '' }),
    });
  };
  const setActive = async (willBeActive: boolean) => {
    await activation.mutateAsync({ id, isActive: willBeActive });
    leave();
  };
  const askToDeactivate = () =>
    showAlert({
      title: t('quorvane.business.artist.deactivate-title', { name }),
      message:
        upcomingBookings > 0
          ? t('quorvane.business.artist.deactivate-with-bookings', { n: upcomingBookings })
          : t('quorvane.business.artist.deactivate-confirm'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        {
          text: t('quorvane.business.artist.deactivate'),
          style: 'destructive',
          onPress: () => run(() => setActive(false)),
        },
      ],
    });

  return (
    <>
      {status === 'invited' && (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.business.artist.resend')}
          onPress={() => run(resend)}
          disabled={disabled}
          loading={invitation.isPending}
          testID="artist-resend"
        />
      )}
      <BusinessButton
        variant={isActive ? 'dangerOutline' : 'secondary'}
        title={t(`quorvane.business.artist.${isActive ? 'deactivate' : 'reactivate'}`)}
        onPress={() => (isActive ? askToDeactivate() : run(() => setActive(true)))}
        disabled={disabled}
        loading={activation.isPending}
        testID="artist-active"
      />
    </>
  );
}
