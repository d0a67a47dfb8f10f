import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { useCreateStory } from '#/features/staff/company-content/data/use-publish';
import { FormPage } from '#/features/staff/company-content/form-page';
import { useClose } from '#/features/staff/company-content/use-close';
import { PhotoTextEditor } from '#/features/staff/photo-editor/photo-text-editor';
import { BusinessButton } from '#/ui/business/business-button';
import { LabelledField } from '#/ui/business/labelled-field';
import { PhotoTile } from '#/ui/business/photo-tile';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { ContentTags } from './content-tags';
import { applyEditorResult, fromPickedPhoto, type PhotoSlot } from './photo-slot';
import { showPublishFailure } from './show-publish-failure';
import { useContentTags } from './use-content-tags';

const STORY_RATIO = 9 / 16;

/** Where a company's staff publish an upright photo that is seen for a day. */
export function NewStory() {
  const t = useT();
  const close = useClose();
  const oneAtATime = useOneAtATime();
  const [slot, setSlot] = useState<PhotoSlot>();
  const [isEditing, setEditing] = useState(false);
  const content = useContentTags();
  const { mutateAsync: createStory, isPending } = useCreateStory();

  const pick = async () => {
    const photo = await pickPhotoFromLibrary();
    if (!photo) return;
    setSlot(fromPickedPhoto(photo));
    setEditing(!photo.isUnreadable);
  };
  const publish = async () => {
    if (!slot) return;
    try {
      await createStory({ ...content.tags, photo: slot.upload });
      close();
    } catch (error) {
      showPublishFailure(error, 'quorvane.story.publish-failed');
    }
  };

  const photoLabel = t('quorvane.story.photo');
  const isUnreadable = slot?.original.isUnreadable;
  return (
    <FormPage title={t('quorvane.story.new')} onCancel={close} isSending={isPending} testID="new-story">
      <LabelledField
        label={photoLabel}
        hint={slot && t(isUnreadable ? 'quorvane.post.photo-not-shown' : 'quorvane.story.tap-to-edit')}
      >
        <PhotoTile
          label={photoLabel}
          photo={slot?.upload}
          onPress={() => (slot && !isUnreadable ? setEditing(true) : void oneAtATime(pick))}
          style={styles.photo}
          testID="new-story-photo"
        />
      </LabelledField>
      <ContentTags {...content} />
      <BusinessButton
        title={t('quorvane.story.publish')}
        onPress={() => void oneAtATime(publish)}
        disabled={!slot || !content.isComplete}
        loading={isPending}
        testID="new-story-publish"
      />
      {slot && isEditing && (
        <PhotoTextEditor
          imageUri={slot.original.uri}
          initialBlocks={slot.blocks}
          aspectRatio={STORY_RATIO}
          onDone={(result) => {
            setSlot(applyEditorResult(slot, result));
            setEditing(false);
          }}
          onCancel={() => setEditing(false)}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Small enough to leave the rest in sight.
  photo: { width: 216, aspectRatio: STORY_RATIO, alignSelf: 'center' },
});
