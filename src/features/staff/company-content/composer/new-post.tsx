import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { useCreatePost } from '#/features/staff/company-content/data/use-publish';
import { FormPage } from '#/features/staff/company-content/form-page';
import { useClose } from '#/features/staff/company-content/use-close';
import { PhotoTextEditor } from '#/features/staff/photo-editor/photo-text-editor';
import { MAX_POST_PHOTOS } from '#/modules/company-content';
import { usePostAddressOptions } from '#/queries/company-content/use-post-options';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { PhotoTile } from '#/ui/business/photo-tile';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

import { ContentTags } from './content-tags';
import { applyEditorResult, fromPickedPhoto, type PhotoSlot } from './photo-slot';
import { ShowAddressField } from './show-address-field';
import { showPublishFailure } from './show-publish-failure';
import { useContentTags } from './use-content-tags';

const NO_PHOTOS = Array<PhotoSlot | undefined>(MAX_POST_PHOTOS).fill(undefined);

/** Where a company's staff write a post of up to three photos. */
export function NewPost() {
  const t = useT();
  const close = useClose();
  const oneAtATime = useOneAtATime();
  const [slots, setSlots] = useState(NO_PHOTOS);
  const [editedIndex, setEditedIndex] = useState<number>();
  const [caption, setCaption] = useState('');
  const [showsAddress, setShowsAddress] = useState<boolean>();
  const content = useContentTags();
  const { data: addressOptions } = usePostAddressOptions();
  const { mutateAsync: createPost, isPending } = useCreatePost();

  const photos = slots.flatMap((slot) => slot?.upload ?? []);
  const edited = editedIndex === undefined ? undefined : slots[editedIndex];
  const { address = null, defaultChecked = false } = addressOptions ?? {};
  const showAddress = address !== null && (showsAddress ?? defaultChecked);

  const setSlot = (index: number, slot: PhotoSlot | undefined) =>
    setSlots((current) => current.map((other, place) => (place === index ? slot : other)));
  const pick = async (index: number) => {
    const photo = await pickPhotoFromLibrary();
    if (photo) setSlot(index, fromPickedPhoto(photo));
  };
  const publish = async () => {
    try {
      await createPost({ ...content.tags, caption: caption.trim() || null, photos, showAddress });
      close();
    } catch (error) {
      showPublishFailure(error, 'quorvane.post.error.publish-failed');
    }
  };

  const isAnyUnreadable = slots.some((slot) => slot?.original.isUnreadable);
  const photosLabel = t('quorvane.post.photos', { count: photos.length, max: MAX_POST_PHOTOS });
  return (
    <FormPage title={t('quorvane.post.new')} onCancel={close} isSending={isPending} testID="new-post">
      <LabelledField
        label={photosLabel}
        hint={isAnyUnreadable ? t('quorvane.post.photo-not-shown') : undefined}
      >
        <View style={styles.photos}>
          {slots.map((slot, index) => (
            <PhotoTile
              key={index}
              label={t('quorvane.post.photo-place', { n: index + 1, max: MAX_POST_PHOTOS })}
              photo={slot?.upload}
              onPress={() =>
                slot && !slot.original.isUnreadable
                  ? setEditedIndex(index)
                  : void oneAtATime(() => pick(index))
              }
              onRemove={() => setSlot(index, undefined)}
              style={styles.photo}
              testID={`new-post-photo-${index + 1}`}
            />
          ))}
        </View>
      </LabelledField>
      <BusinessField
        label={t('quorvane.settings.description')}
        value={caption}
        onChangeText={setCaption}
        placeholder={t('quorvane.post.caption-placeholder')}
        maxLength={2000}
        multiline
        style={styles.text}
        testID="new-post-caption"
      />
      <ContentTags {...content} />
      {address !== null && (
        <ShowAddressField
          address={address}
          value={showAddress}
          onChange={setShowsAddress}
          isDefault={defaultChecked && showsAddress === undefined}
        />
      )}
      <BusinessButton
        title={t('quorvane.post.publish')}
        onPress={() => void oneAtATime(publish)}
        disabled={photos.length === 0 || !content.isComplete}
        loading={isPending}
        testID="new-post-publish"
      />
      {editedIndex !== undefined && edited && (
        <PhotoTextEditor
          imageUri={edited.original.uri}
          initialBlocks={edited.blocks}
          onDone={(result) => {
            setSlot(editedIndex, applyEditorResult(edited, result));
            setEditedIndex(undefined);
          }}
          onCancel={() => setEditedIndex(undefined)}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 120 },
  photos: { flexDirection: 'row', gap: spacing.sm },
  photo: { flex: 1, aspectRatio: 1 },
});
