import { z } from 'zod';

/** How a company works, as far as whoever runs it sets it here. */
const CompanyOperationsSchema = z.object({
  /** What a new service pays its artist, unless they agree on something else. */
  defaultCommissionEnabled: z.boolean(),
  defaultCommissionPercentage: z.number().nullable(),
  /** What its messages may be translated to; none for a company that writes in one language. */
  supportedLanguages: z.array(z.string()),
  defaultLanguage: z.string(),
  /** How many hours ahead clients must book; null when they may do so at any time. */
  toleranceHours: z.number().nullable(),
  /** Where clients nearby find it. */
  latitude: z.number().nullable(),
  longitude: z.number().nullable(),
  /** When clients are asked to confirm the next day's visits. */
  reminderSendHour: z.number(),
  /** When those who haven't are asked for the last time. */
  confirmationCutoffHour: z.number().default(21),
  /** How long a free time is the first one's of the waiting list before the next hears of it too. */
  waitlistOfferIntervalMinutes: z.number().default(3),
});

export type CompanyOperations = z.output<typeof CompanyOperationsSchema>;

/** The company's whole record. What isn't set here goes back to the server as it came. */
export const CompanyDetailDtoSchema = z.object({
  name: z.string(),
  description: z.string(),
  currency: z.string(),
  timeZoneId: z.string(),
  pilotModeEnabled: z.boolean(),
  defaultCountryCode: z.string(),
  flavor: z.string(),
  timeFormat: z.string(),
  ...CompanyOperationsSchema.shape,
});

export type CompanyDetail = z.output<typeof CompanyDetailDtoSchema>;

export function toOperations(detail: CompanyDetail): CompanyOperations {
  return CompanyOperationsSchema.parse(detail);
}
