import { SHARE_BASE_URL } from '#/core/config';
import { t } from '#/core/texts/t';
import type { FeedPost } from '#/modules/feed';
import { shareText } from '#/platform/share-text';
import { showAlert } from '#/ui/kit/show-alert';

export async function sharePost(post: Pick<FeedPost, 'id' | 'companyName'>): Promise<void> {
  const url = buildPostShareUrl(SHARE_BASE_URL, post);
  const text = t('quorvane.post.share-message', { company: post.companyName, url });
  try {
    const { isCopied } = await shareText(text);
    if (isCopied) showAlert({ title: t('quorvane.post.copied'), message: text });
  } catch {
    // People close the sheet, which some devices call a failure.
  }
}

export function buildPostShareUrl(baseUrl: string, { id }: Pick<FeedPost, 'id'>): string {
  return `${baseUrl.replace(/\/+$/, '')}/p/${encodeURIComponent(id)}`;
}

/** Where in the app a link leads. The base address may have a path of its own, which the app's addresses lack. */
export function pathOfLink(baseUrl: string, link: string): string {
  const home = buildPostShareUrl(baseUrl, { id: '' });
  return link.startsWith(home) ? `/p/${link.slice(home.length)}` : link;
}
