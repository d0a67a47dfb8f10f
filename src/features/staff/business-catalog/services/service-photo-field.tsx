import { StyleSheet, View } from 'react-native';

import { type PickedPhoto, pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import type { MyService } from '#/modules/business-catalog';
import { Pressable } from '#/ui/kit/pressable';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

import { ServicePhoto } from './service-photo';

interface ServicePhotoFieldProps {
  service?: MyService;
  /** Chosen here, and not sent yet. */
  photo: PickedPhoto | null;
  onPick: (photo: PickedPhoto) => void;
  onRemove: (service: MyService) => void;
  disabled: boolean;
  /** Keeps the form from being saved without the photo, which takes a moment to prepare. */
  run: (pick: () => Promise<unknown>) => void;
}

export function ServicePhotoField(props: ServicePhotoFieldProps) {
  const { service, photo, onPick, onRemove, disabled, run } = props;
  const t = useT();
  const hasPhoto = Boolean(photo ?? service?.photoBlobId);
  const title = t(
    hasPhoto ? 'quorvane.business.service.change-photo' : 'quorvane.business.service.add-photo',
  );
  const pick = () =>
    run(async () => {
      const picked = await pickPhotoFromLibrary();
      if (picked) onPick(picked);
    });
  return (
    <View style={styles.field}>
      <Pressable aria-label={title} onPress={pick} disabled={disabled} testID="service-photo">
        <ServicePhoto service={service} picked={photo?.uri} placeholder="camera-outline" size={120} />
      </Pressable>
      <View style={styles.links}>
        <TextButton title={title} onPress={pick} disabled={disabled} testID="service-photo-pick" />
        {service?.photoBlobId && !photo && (
          <TextButton
            title={t('quorvane.business.service.remove-photo')}
            tone="danger"
            onPress={() => onRemove(service)}
            disabled={disabled}
            testID="service-photo-remove"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignItems: 'center', gap: spacing.lg, paddingBottom: spacing.md },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.xl },
});
