import { appendFile } from '#/platform/form-file';

import type { CreatePostRequest } from './post-schemas';

/** What a post doesn't have is no part of its form. */
export async function buildCreatePostForm(request: CreatePostRequest): Promise<FormData> {
  const { caption, visibleForHours, categoryIds, photos, serviceId, showAddress } = request;
  const form = new FormData();
  if (caption) form.append('caption', caption);
  if (visibleForHours !== null) form.append('visibleForHours', String(visibleForHours));
  for (const id of categoryIds) form.append('categoryIds', id);
  if (serviceId) form.append('serviceId', serviceId);
  if (showAddress) form.append('showAddress', 'true');
  for (const photo of photos) await appendFile(form, 'files', photo);
  return form;
}
