import { z } from 'zod';

const StoryGroupSchema = z.object({
  companyId: z.string(),
  companyName: z.string(),
  companySlug: z.string(),
  companyProfilePhotoBlobId: z.string().nullable(),
  stories: z.array(
    z.object({
      id: z.string(),
      createdAt: z.string(),
      expiresAt: z.string(),
      images: z.array(z.object({ id: z.string(), photoBlobId: z.string() })),
    }),
  ),
});

export const ActiveStoriesSchema = z.object({ groups: z.array(StoryGroupSchema) });

/** What a company shows as stories at the moment. */
export type StoryGroup = z.output<typeof StoryGroupSchema>;
