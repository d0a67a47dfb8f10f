import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type PickedPhoto, pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { useCreateStory } from '#/features/company-content/data/use-publish';
import { FormPage } from '#/features/company-content/form-page';
import { useClose } from '#/features/company-content/use-close';
import { BusinessButton } from '#/ui/business/business-button';
import { LabelledField } from '#/ui/business/labelled-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { ContentTags } from './content-tags';
import { PhotoTile } from './photo-tile';
import { showPublishFailure } from './show-publish-failure';
import { useContentTags } from './use-content-tags';

/** Where a company's staff publish an upright photo that is seen for a day. */
export function NewStory() {
  const t = useT();
  const close = useClose();
  const oneAtATime = useOneAtATime();
  const [photo, setPhoto] = useState<PickedPhoto>();
  const content = useContentTags();
  const { mutateAsync: createStory, isPending } = useCreateStory();

  const pick = async () => setPhoto((await pickPhotoFromLibrary()) ?? photo);
  const publish = async () => {
    if (!photo) return;
    try {
      await createStory({ ...content.tags, photo });
      close();
    } catch (error) {
      showPublishFailure(error, 'quorvane.story.publish-failed');
    }
  };

  const photoLabel = t('quorvane.story.photo');
  return (
    <FormPage title={t('quorvane.story.new')} onCancel={close} testID="new-story">
      <LabelledField label={photoLabel}>
        <PhotoTile
          label={photoLabel}
          photo={photo}
          onPress={() => void oneAtATime(pick)}
          disabled={isPending}
          style={styles.photo}
          testID="new-story-photo"
        />
      </LabelledField>
      <ContentTags {...content} />
      <BusinessButton
        title={t('quorvane.story.publish')}
        onPress={() => void oneAtATime(publish)}
        disabled={!photo || !content.isComplete}
        loading={isPending}
        testID="new-story-publish"
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Small enough to leave the rest in sight.
  photo: { width: 216, aspectRatio: 9 / 16, alignSelf: 'center' },
});
