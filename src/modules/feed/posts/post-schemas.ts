import { z } from 'zod';

const PostImageSchema = z.object({
  id: z.string(),
  photoBlobId: z.string(),
});

/** What every post may carry besides its text and its photos. */
export const postExtras = {
  /** The artist to whom the post gives credit. */
  author: z
    .object({ id: z.string(), name: z.string(), photoBlobId: z.string().nullable() })
    .nullable()
    .default(null),
  /** The service that the post shows. */
  service: z.object({ id: z.string(), name: z.string() }).nullable().default(null),
  /** What the post invites to: booking its service, or writing to the company about it. Anything else is no button. */
  cta: z
    .object({
      kind: z.enum(['book', 'whatsapp']),
      serviceId: z.string(),
      employeeId: z.string().nullable(),
    })
    .nullable()
    .default(null)
    .catch(null),
  /** A place, shown over the photos. */
  address: z.string().nullable().default(null),
};

/** What the server says of a post in every list. */
export const postCore = {
  id: z.string(),
  caption: z.string().nullable(),
  createdAt: z.string(),
  likeCount: z.number(),
  likedByMe: z.boolean().default(false),
  savedByMe: z.boolean().default(false),
  images: z.array(PostImageSchema),
  ...postExtras,
};

export const FeedPostSchema = z.object({
  ...postCore,
  companyId: z.string(),
  companyName: z.string(),
  companySlug: z.string(),
  /** Empty on posts that come with a page of a feed. */
  companyDescription: z.string(),
  companyProfilePhotoBlobId: z.string().nullable(),
  companyContactWhatsApp: z.string().nullable().default(null),
  /** The company's own words for a message about a service. */
  companyWhatsAppMessage: z.string().nullable().default(null),
});

/** A post as every list shows it. Lists are stored like this, so that a renamed field would need a new version. */
export interface FeedPost extends z.output<typeof FeedPostSchema> {
  /** Only on posts that come with a page of a feed. */
  companyFollowedByMe?: boolean;
  /** Only among a company's own posts: nobody else sees it. */
  hidden?: boolean;
}
