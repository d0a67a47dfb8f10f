import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';
import { DeltaDtoSchema } from '#/core/sync/row-delta';

export const AppliedPromotionDtoSchema = z.object({
  promotionId: z.string(),
  name: z.string(),
  /** 0: `value` is a percentage. Anything else: an amount in the company's currency. */
  discountType: z.number(),
  value: z.number(),
  /** Begins with the date of its last day. */
  validUntil: z.string().nullable().default(null),
});

const appliedPromotions = z.array(AppliedPromotionDtoSchema).default([]);

export const CatalogCategoryDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  translations: z.record(z.string(), z.string()).default({}),
  sortOrder: z.number().default(0),
});

export const CatalogServiceDtoSchema = z
  .object({
    id: z.string(),
    categoryId: z.string(),
    name: z.string(),
    description: z
      .string()
      .nullish()
      .transform((text) => text ?? ''),
    price: z.number(),
    /** After promotions. */
    effectivePrice: z.number().nullable().catch(null),
    durationMinutes: z.number(),
    /** Where the service comes among those of one visit. */
    multiBookingOrder: z.number(),
    photoBlobId: z.string().nullable(),
    appliedPromotions: appliedPromotions.nullable().catch(null),
  })
  .transform(({ effectivePrice, appliedPromotions: promotions, ...service }) => {
    // A promotion that can't be read counts as none.
    const isPromoted = effectivePrice !== null && promotions !== null;
    return {
      ...service,
      effectivePrice: isPromoted ? effectivePrice : service.price,
      appliedPromotions: isPromoted ? promotions : [],
    };
  });

export const CatalogEmployeeDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  photoBlobId: z.string().nullable(),
  /** What the artist does, at a price and in a time of their own. */
  services: z.array(z.object({ serviceId: z.string(), price: z.number(), durationMinutes: z.number() })),
});

/** What promotions make of the services, apart from them, so that a promotion doesn't resend every service. */
export const CatalogPricingDtoSchema = z.object({
  hash: z.string(),
  items: readableList(
    'promoted prices',
    z.object({ serviceId: z.string(), effectivePrice: z.number(), appliedPromotions }),
  ),
});

export const CatalogSyncDtoSchema = z.object({
  categories: DeltaDtoSchema,
  services: DeltaDtoSchema,
  employees: DeltaDtoSchema,
  /** Null when the hash that was sent is still current. */
  pricing: z.unknown().transform((pricing) => ({ changed: pricing ? [pricing] : [], removedIds: [] })),
  syncedAt: z.string(),
});

export type AppliedPromotion = z.infer<typeof AppliedPromotionDtoSchema>;
export type CatalogCategory = z.infer<typeof CatalogCategoryDtoSchema>;
export type CatalogService = z.infer<typeof CatalogServiceDtoSchema>;
export type CatalogEmployee = z.infer<typeof CatalogEmployeeDtoSchema>;
export type CatalogPricing = z.infer<typeof CatalogPricingDtoSchema>;

export interface ServiceCatalog {
  categories: CatalogCategory[];
  services: CatalogService[];
  employees: CatalogEmployee[];
}
