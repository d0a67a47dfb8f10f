import { router } from 'expo-router';

import { t } from '#/core/texts/t';
import { postActions, useActingCompanySession } from '#/modules/accounts';
import type { FeedPost } from '#/modules/feed';
import { useDeletePost, useSetPostHidden } from '#/queries/company-content/use-post-writes';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { type AlertButton, showAlert } from '#/ui/kit/show-alert';

import { tellOfPostFailure } from './tell-of-post-failure';

/** Gives what opens the menu of one of the company's own posts, with what the person may do with it. */
export function useOpenPostMenu(): (post: FeedPost) => void {
  const session = useActingCompanySession();
  const { mutateAsync: setHidden } = useSetPostHidden();
  const { mutateAsync: deletePost } = useDeletePost();

  return (post) => {
    const { id: postId, companyId } = post;
    const may = postActions(session, companyId, { author: post.author, hidden: post.hidden });
    const hide = (hidden: boolean) => setHidden({ postId, hidden }).catch(tellOfPostFailure);
    const edit = () => router.push({ pathname: '/edit-caption/[postId]', params: { postId } });
    const entries: (AlertButton | false)[] = [
      may.edit && { text: t('quorvane.post.edit-caption'), onPress: edit },
      may.hide && { text: t('quorvane.post.hide'), onPress: () => void hide(true) },
      may.show && { text: t('quorvane.post.show'), onPress: () => void hide(false) },
      may.delete && {
        text: t('quorvane.common.delete'),
        onPress: () =>
          confirmDeletion({
            title: t('quorvane.post.delete-title'),
            onDelete: () => void deletePost(postId).catch(tellOfPostFailure),
          }),
      },
    ];
    const buttons = entries.filter((entry) => entry !== false);
    if (buttons.length === 0) return;
    showAlert({
      title: t('quorvane.post.title'),
      buttons: [...buttons, { text: t('quorvane.common.cancel'), style: 'cancel' }],
    });
  };
}
