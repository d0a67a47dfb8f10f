import { SHARE_BASE_URL } from '#/core/config';
import { pathOfLink } from '#/features/shared/feed/post-card/share-post';

/** The router asks it about each link that opens the app on a phone. */
export function redirectSystemPath({ path }: { path: string }): string {
  return pathOfLink(SHARE_BASE_URL, path);
}
