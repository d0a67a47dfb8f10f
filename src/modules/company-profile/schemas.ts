import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';
import { FeedCursorSchema, postCore } from '#/modules/feed';

export const CompanyProfileSchema = z.object({
  id: z.string(),
  name: z.string(),
  slug: z.string(),
  description: z.string(),
  profilePhotoBlobId: z.string().nullable(),
  followerCount: z.number(),
  contactWhatsApp: z.string().nullable().default(null),
  canTakeBookings: z.boolean().default(false),
  /** The company's own words for a message about a service. */
  whatsAppMessage: z.string().nullable().default(null),
  address: z.string().nullable().default(null),
  isPrivate: z.boolean().default(false),
  /** The consumer may see the posts and stories. */
  canViewPosts: z.boolean().default(true),
  /** "pending": the company is private, and has not answered yet. */
  followStatus: z.enum(['none', 'pending', 'accepted']).default('none'),
});

export type CompanyProfile = z.output<typeof CompanyProfileSchema>;

export const CompanyPostsPageSchema = z.object({
  posts: readableList('company posts', z.object({ ...postCore, hidden: z.boolean().default(false) })),
  nextCursor: FeedCursorSchema.nullable(),
});

export type CompanyPostsPage = z.output<typeof CompanyPostsPageSchema>;

/** "tagged": those of the company's artists. */
export type CompanyPostsTab = 'posts' | 'tagged';
