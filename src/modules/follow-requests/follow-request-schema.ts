import { z } from 'zod';

/** The name that change notices call them by. */
export const FOLLOW_REQUESTS_COLLECTION = 'followRequests';

export type FollowRequest = z.output<typeof FollowRequestDtoSchema>;

/** That a consumer asks to follow a private company. */
export const FollowRequestDtoSchema = z.object({
  id: z.string(),
  clientId: z.string(),
  name: z
    .string()
    .nullable()
    .transform((name) => name?.trim() || null),
  requestedAt: z.string(),
});
