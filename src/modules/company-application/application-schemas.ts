import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';

const STATUSES = ['pending', 'approved', 'rejected'] as const;

const optional = <Value extends z.ZodType>(value: Value) => value.nullish().transform((held) => held ?? null);

/** A consumer's request to open a company, and what has become of it. */
export const CompanyApplicationDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  // The form that it came in ended its lines in a way of its own.
  description: z.string().transform((text) => text.replaceAll('\r\n', '\n')),
  status: z.literal([0, 1, 2]).transform((status) => STATUSES[status]),
  /** What the reviewer wrote, if anything. */
  rejectionReason: z.string().nullable(),
  categoryIds: z.array(z.string()),
  photos: z.array(z.object({ id: z.string(), photoBlobId: z.string() })),
  latitude: optional(z.number()),
  longitude: optional(z.number()),
  /** Digits only. */
  contactWhatsApp: optional(z.string()),
  instagram: optional(z.string()),
  address: optional(z.string()),
});

export type CompanyApplication = z.infer<typeof CompanyApplicationDtoSchema>;

export const BusinessCategoryListDtoSchema = readableList(
  'business categories',
  z.object({ id: z.string(), name: z.string() }),
);

export type BusinessCategory = z.infer<typeof BusinessCategoryListDtoSchema>[number];
