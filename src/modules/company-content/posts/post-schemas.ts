import { z } from 'zod';

import type { PickedPhoto } from '#/core/photos/pick-photos';
import { readableList } from '#/core/sync/readable-list';

/** A category that the platform offers for posts. */
const PostCategoryOptionDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  /** The company has chosen it for itself. */
  selected: z.boolean(),
});

export type PostCategoryOption = z.output<typeof PostCategoryOptionDtoSchema>;

export const PostCategoriesDtoSchema = readableList('post categories', PostCategoryOptionDtoSchema);

export const PostAddressOptionsDtoSchema = z.object({
  address: z.string().nullable(),
  /** New posts show the address unless somebody switches it off. */
  defaultChecked: z.boolean(),
});

export type PostAddressOptions = z.output<typeof PostAddressOptionsDtoSchema>;

export const CreatedPostDtoSchema = z.object({
  id: z.string(),
  caption: z.string().nullable(),
  createdAt: z.string(),
  /** The end of a story; null for what stays. */
  expiresAt: z.string().nullable(),
  categoryIds: z.array(z.string()),
  images: z.array(z.object({ id: z.string(), photoBlobId: z.string() })),
});

export type CreatedPost = z.output<typeof CreatedPostDtoSchema>;

export const UpdateCaptionResultDtoSchema = z.object({ id: z.string(), caption: z.string().nullable() });

export const PostMetricsListDtoSchema = readableList(
  'post metrics',
  z.object({
    postId: z.string(),
    likes: z.number(),
    saves: z.number(),
    views: z.number(),
    viewers: z.number(),
  }),
);

/** A post, or a story, which is a post that ends. */
export interface CreatePostRequest {
  caption: string | null;
  /** Null for what stays. */
  visibleForHours: number | null;
  categoryIds: readonly string[];
  photos: readonly PickedPhoto[];
  /** The one that an artist's work shows. */
  serviceId: string | null;
  showAddress: boolean;
}
