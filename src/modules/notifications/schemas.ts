import { z } from 'zod';

export const InboxNotificationSchema = z.object({
  id: z.string(),
  /** New types may come at any time. */
  type: z.string(),
  title: z.string(),
  body: z.string(),
  createdAt: z.string(),
  read: z.boolean(),
  bookingGroupId: z.string().nullable().default(null),
  companyId: z.string().nullable().default(null),
  companyApplicationId: z.string().nullable().default(null),
  /** How the answer stands that the notification asks for; null when it asks for none. */
  actionState: z.enum(['pending', 'confirmed', 'cancelled', 'expired']).nullable().default(null),
  waitlistEntryId: z.string().nullable().default(null),
  postId: z.string().nullable().default(null),
  footer: z.string().nullable().default(null),
  imageBlobId: z.string().nullable().default(null),
  companySlug: z.string().nullable().default(null),
});

export type InboxNotification = z.infer<typeof InboxNotificationSchema>;
