import { Share } from 'react-native';

import { SHARE_BASE_URL } from '#/core/config';
import { t } from '#/core/texts/t';
import type { FeedPost } from '#/modules/posts';

export async function sharePost(post: Pick<FeedPost, 'id' | 'companyName'>): Promise<void> {
  const url = buildPostShareUrl(SHARE_BASE_URL, post);
  try {
    await Share.share({ message: t('quorvane.post.share-message', { company: post.companyName, url }) });
  } catch {
    // People close the sheet, which some devices call a failure.
  }
}

export function buildPostShareUrl(baseUrl: string, { id }: Pick<FeedPost, 'id'>): string {
  return `${baseUrl.replace(/\/+$/, '')}/p/${encodeURIComponent(id)}`;
}
