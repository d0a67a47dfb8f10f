import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';

import { type FeedPost, postCore } from './post-schemas';

export const FeedCursorSchema = z.object({ createdAt: z.string(), id: z.string() });

const FeedCategorySchema = z.object({
  id: z.string(),
  code: z.string(),
  name: z.string(),
  nameEn: z.string().nullable().default(null),
  nameFr: z.string().nullable().default(null),
});

const FeedCompanySchema = z.object({
  id: z.string(),
  slug: z.string(),
  name: z.string(),
  profilePhotoBlobId: z.string().nullable(),
  contactWhatsApp: z.string().nullable().default(null),
  followedByMe: z.boolean().default(false),
});

const PagePostSchema = z
  .object({
    ...postCore,
    company: FeedCompanySchema.extend({ whatsAppMessage: z.string().nullable().default(null) }),
  })
  .transform(({ company, ...post }): FeedPost => ({
    ...post,
    companyId: company.id,
    companyName: company.name,
    companySlug: company.slug,
    companyDescription: '',
    companyProfilePhotoBlobId: company.profilePhotoBlobId,
    companyContactWhatsApp: company.contactWhatsApp,
    companyFollowedByMe: company.followedByMe,
    companyWhatsAppMessage: company.whatsAppMessage,
  }));

export const FeedPageSchema = z.object({
  posts: readableList('feed posts', PagePostSchema),
  /** Where the next page begins, for the server; null on the last one. */
  nextCursor: FeedCursorSchema.nullable(),
  categories: readableList('feed categories', FeedCategorySchema).nullable().default(null),
  /** Those that match a search. */
  companies: readableList('found companies', FeedCompanySchema).nullable().default(null),
  /** How far around the consumer the server has looked. */
  radiusKmApplied: z.number().nullable().default(null),
});

export type FeedCursor = z.output<typeof FeedCursorSchema>;
export type FeedCategory = z.output<typeof FeedCategorySchema>;
export type FeedPage = z.output<typeof FeedPageSchema>;
