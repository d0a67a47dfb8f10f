import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { type PickedPhoto, pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { Photo } from '#/ui/kit/photo';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ProofPhotoProps {
  photo: PickedPhoto | null;
  onPick: (photo: PickedPhoto) => void;
}

/** Adds a photo of what proves a payment. */
export function ProofPhoto({ photo, onPick }: ProofPhotoProps) {
  const t = useT();
  const { text } = useColors();
  const oneAtATime = useOneAtATime();
  const pick = async () => {
    const picked = await pickPhotoFromLibrary();
    if (picked) onPick(picked);
  };
  return (
    <View style={styles.row}>
      {photo && <Photo source={photo.uri} style={styles.photo} testID="artist-movement-photo" />}
      <BusinessButton
        variant="secondary"
        icon={<Ionicons name="camera-outline" size={20} color={text} />}
        title={t(photo ? 'quorvane.cash.employee.change-photo' : 'quorvane.cash.employee.photo')}
        onPress={() => void oneAtATime(pick)}
        testID="artist-movement-pick-photo"
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  photo: { width: 96, height: 96, borderRadius: radii.md },
  button: { flex: 1 },
});
