import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { tellOfPostFailure } from '#/features/shared/company-profile/tell-of-post-failure';
import type { FeedPost } from '#/modules/feed';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';
import { useUpdatePostCaption } from '#/queries/company-content/use-post-writes';
import { findCompanyPost } from '#/queries/feed/use-company-posts';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { BackTo } from '#/ui/layout/back-to';

import { FormPage } from './form-page';
import { useClose } from './use-close';

export function EditCaption({ postId }: { postId: string }) {
  const client = useQueryClient();
  const companyId = useActingCompanyId();
  // As the list has it: a link could bring a stranger's words.
  const [post] = useState(() => findCompanyPost(client, companyId, postId));
  return post ? <CaptionForm post={post} /> : <BackTo list="/business-profile" />;
}

function CaptionForm({ post }: { post: FeedPost }) {
  const { id: postId, caption } = post;
  const t = useT();
  const close = useClose();
  const oneAtATime = useOneAtATime();
  const [text, setText] = useState(caption ?? '');
  const { mutateAsync: updateCaption, isPending } = useUpdatePostCaption();
  const save = async () => {
    try {
      // Left as it was, it would put an older one back.
      if (text !== (caption ?? '')) await updateCaption({ postId, caption: text.trim() || null });
      close();
    } catch (error) {
      tellOfPostFailure(error, 'quorvane.post.caption-save-failed');
    }
  };
  return (
    <FormPage
      title={t('quorvane.post.edit-caption')}
      onCancel={close}
      isSending={isPending}
      testID="edit-caption"
    >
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
