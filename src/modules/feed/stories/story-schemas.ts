/*
 * Checks answers that list companies with their stories, and takes StoryGroup from the same schema
 * so that data and type can't drift apart. The list sits in a `groups` field, which
 * HttpStoriesRepository unwraps.
 */
import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';

const StoryGroupSchema = z.object({
  companyId: z.string(),
  companyName: z.string(),
  companySlug: z.string(),
  companyProfilePhotoBlobId: z.string().nullable(),
  stories: readableList(
    'stories',
    z.object({
      id: z.string(),
      createdAt: z.string(),
      expiresAt: z.string(),
      images: z.array(z.object({ id: z.string(), photoBlobId: z.string() })),
    }),
  ),
});

export const ActiveStoriesSchema = z.object({ groups: readableList('story groups', StoryGroupSchema) });

/** What a company shows as stories at the moment. */
export type StoryGroup = z.output<typeof StoryGroupSchema>;
