/*
 * Shows an artist's portrait and lets it be replaced from the photo library. A press starts the
 * pick through the form's runner, and a picked photo goes up to the form, which keeps it until the
 * save. The field holds no state itself: what it draws follows from the artist and the photo it is
 * given.
 */
import Ionicons from '@expo/vector-icons/Ionicons';

import { employeePhotoUrl } from '#/core/images/image-urls';
import { type PickedPhoto, pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import type { MyArtist } from '#/modules/business-catalog';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

interface ArtistPhotoFieldProps {
  artist: MyArtist | undefined;
  /** Chosen here, and not sent yet. */
  photo: PickedPhoto | null;
  onPick: (photo: PickedPhoto) => void;
  disabled: boolean;
  /** Keeps the form from being saved without the photo, which takes a moment to prepare. */
  run: (pick: () => Promise<unknown>) => void;
}

export function ArtistPhotoField({ artist, photo, onPick, disabled, run }: ArtistPhotoFieldProps) {
  const t = useT();
  const styles = useStyles();
  const { textMuted } = useColors();
  // Falsy without an artist or without a stored photo. The blob id goes into the address, so a
  // replaced photo gets a different one.
  const stored = artist?.photoBlobId && employeePhotoUrl(artist.id, artist.photoBlobId);
  // A photo picked here covers the stored one before it is saved. If neither exists, the person
  // icon stands in.
  const source = photo?.uri ?? stored;
  const pick = async () => {
    const picked = await pickPhotoFromLibrary();
    // A pick that yields nothing leaves an earlier choice in place instead of clearing it.
    if (picked) onPick(picked);
  };
  return (
    <Pressable
      aria-label={t('quorvane.business.artist.photo')}
      onPress={() => run(pick)}
      disabled={disabled}
      testID="artist-photo"
      style={styles.field}
    >
      {source ? (
        <Photo source={source} style={styles.circle} />
      ) : (
        <Ionicons name="person" size={44} color={textMuted} style={[styles.circle, styles.placeholder]} />
      )}
      <AppText variant="small" tone="tertiary">
        {t('quorvane.business.artist.photo')}
      </AppText>
    </Pressable>
  );
}

/**
 * The radius of 48 is half of the 96 width, which makes a circle. The placeholder's line height
 * equals that height, because the icon is a text glyph and is centred vertically that way.
 */
const useStyles = makeStyles((colors) => ({
  field: { alignSelf: 'center', alignItems: 'center', gap: 6, padding: 6 },
  circle: { width: 96, height: 96, borderRadius: 48 },
  placeholder: { lineHeight: 96, textAlign: 'center', backgroundColor: colors.surfaceAlt },
}));
