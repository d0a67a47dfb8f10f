import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { tellOfPostFailure } from '#/features/shared/company-profile/tell-of-post-failure';
import { useUpdatePostCaption } from '#/queries/company-content/use-post-writes';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { FormPage } from './form-page';
import { useClose } from './use-close';

interface EditCaptionProps {
  postId: string;
  /** As it is now; empty when there is none. */
  caption: string;
}

export function EditCaption({ postId, caption }: EditCaptionProps) {
  const t = useT();
  const close = useClose();
  const oneAtATime = useOneAtATime();
  const [text, setText] = useState(caption);
  const { mutateAsync: updateCaption, isPending } = useUpdatePostCaption();
  const save = async () => {
    try {
      await updateCaption({ postId, caption: text.trim() || null });
      close();
    } catch (error) {
      tellOfPostFailure(error, 'quorvane.post.caption-save-failed');
    }
  };
  return (
    <FormPage title={t('quorvane.post.edit-caption')} onCancel={close} testID="edit-caption">
      <BusinessField
        value={text}
        onChangeText={setText}
        placeholder={t('quorvane.post.caption-placeholder')}
        maxLength={2000}
        multiline
        style={styles.text}
        autoFocus
        testID="edit-caption-text"
      />
      <BusinessButton
        title={t('quorvane.common.save')}
        onPress={() => void oneAtATime(save)}
        loading={isPending}
        testID="edit-caption-save"
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ text: { minHeight: 160 } });
