import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';

export const MyArtistDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  email: z.string().nullable(),
  phone: z.string().nullable(),
  photoBlobId: z.string().nullable(),
  isActive: z.boolean(),
  status: z.enum(['active', 'invited', 'no_access', 'inactive']),
  serviceIds: z.array(z.string()),
  /** How many are still to come. */
  upcomingBookings: z.number(),
  roleId: z.string().nullable().optional(),
});

export const MyArtistsDtoSchema = readableList('own artists', MyArtistDtoSchema);

export type MyArtist = z.output<typeof MyArtistDtoSchema>;
