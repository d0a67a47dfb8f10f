import { z } from 'zod';

import { readableList } from '#/core/sync/readable-list';
import { TextTranslationsDtoSchema } from '#/core/texts/translated-text';

const id = z.string();
const name = z.string();
const translations = z.record(z.string(), z.string()).default({});

export const ServiceCategoryChoicesDtoSchema = z.object({
  /** In the company's order. */
  selectedIds: z.array(id),
  tags: readableList('category tags', z.object({ id, name, translations })),
  categories: readableList(
    'offered categories',
    z.object({ id, name, translations, tagIds: z.array(id), serviceCount: z.number() }),
  ),
});

export type ServiceCategoryChoices = z.output<typeof ServiceCategoryChoicesDtoSchema>;
export type CategoryTag = ServiceCategoryChoices['tags'][number];
export type CategoryChoice = ServiceCategoryChoices['categories'][number];

export const SavedCategoriesDtoSchema = z.array(z.object({ id, sortOrder: z.number() }));

export const MyServiceDtoSchema = z.object({
  id,
  categoryId: z.string(),
  name,
  description: z
    .string()
    .nullish()
    .transform((text) => text ?? ''),
  price: z.number(),
  durationMinutes: z.number(),
  /** False: paused, offered to nobody. */
  isActive: z.boolean(),
  photoBlobId: z.string().nullable(),
  /** When the name or the description last changed in the company's own language. */
  textChangedAt: z.string().default(''),
  translations: TextTranslationsDtoSchema,
});

export type MyService = z.output<typeof MyServiceDtoSchema>;

export const MyBusinessCatalogDtoSchema = z
  .object({
    showPrices: z.boolean(),
    fullServiceEnabled: z.boolean(),
    currency: z.string(),
    categories: readableList('own categories', z.object({ id, name, translations, sortOrder: z.number() })),
    services: readableList('own services', MyServiceDtoSchema),
    artists: z.array(z.looseObject({ id })),
    whatsAppMessages: z.record(z.string(), z.string()).nullish(),
  })
  .transform(({ whatsAppMessages, ...catalog }) => ({
    ...catalog,
    /** By language. */
    whatsAppMessages: whatsAppMessages ?? {},
    artistCount: catalog.artists.length,
  }));

export type MyBusinessCatalog = z.output<typeof MyBusinessCatalogDtoSchema>;
export type MyCategory = MyBusinessCatalog['categories'][number];

export const WhatsAppMessagesDtoSchema = z.object({ messages: z.record(z.string(), z.string()) });
