import { StyleSheet, View } from 'react-native';

import { companyApplicationPhotoUrl } from '#/core/images/image-urls';
import { useT } from '#/core/texts/use-t';
import { type ApplicationPhoto, MAX_APPLICATION_PHOTOS } from '#/modules/company-application';
import { PhotoTile } from '#/ui/business/photo-tile';
import { spacing } from '#/ui/theme/scales';

interface PhotoStripProps {
  photos: readonly ApplicationPhoto[];
  onRemove?: (photo: ApplicationPhoto) => void;
  onAdd?: () => void;
}

/** Places for as many photos as there may be, which fill the row. */
export function PhotoStrip({ photos, onRemove, onAdd }: PhotoStripProps) {
  const t = useT();
  const free = MAX_APPLICATION_PHOTOS - photos.length;
  return (
    <View style={styles.strip}>
      {photos.map((photo, index) => {
        const uri = addressOf(photo);
        return (
          <PhotoTile
            key={uri}
            label={t('quorvane.post.photo-place', { n: index + 1, max: photos.length })}
            photo={{ uri }}
            onRemove={onRemove && (() => onRemove(photo))}
            style={styles.place}
          />
        );
      })}
      {Array.from({ length: free }, (_, index) =>
        onAdd && index === 0 ? (
          <PhotoTile
            key="add"
            label={t('quorvane.application.add-photos')}
            onPress={onAdd}
            style={styles.place}
            testID="application-add-photos"
          />
        ) : (
          <View key={index} style={styles.place} />
        ),
      )}
    </View>
  );
}

function addressOf({ kind, photo }: ApplicationPhoto): string {
  return kind === 'local' ? photo.uri : companyApplicationPhotoUrl(photo.id, photo.photoBlobId);
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: spacing.sm },
  place: { flex: 1, aspectRatio: 1 },
});
