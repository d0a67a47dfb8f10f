import { z } from 'zod';

/** A company as it stands in a list of those that were found. */
export const CompanySummarySchema = z.object({
  id: z.string(),
  slug: z.string(),
  name: z.string(),
  description: z.string(),
  profilePhotoBlobId: z.string().nullable(),
  distanceKm: z.number().nullable(),
});

export type CompanySummary = z.output<typeof CompanySummarySchema>;
