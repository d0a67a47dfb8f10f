import { z } from 'zod';

import { TextTranslationsDtoSchema } from '#/core/texts/translated-text';

/** For how many days a package may be valid, in the order of the server's numbers for them. */
export const PACKAGE_DURATIONS = [1, 7, 15, 30] as const;
const DISCOUNT_TYPES = ['percentage', 'amount'] as const;

export type ClientPackage = z.output<typeof ClientPackageDtoSchema>;
export type PackageTemplate = z.output<typeof PackageTemplateDtoSchema>;

/** What is edited of a template. Its `value` is positive. */
export type PackageTemplateDraft = Omit<PackageTemplate, 'id' | 'textChangedAt' | 'translations'>;

const TermsDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  /** How many services it covers; null: any number. */
  maxServices: z.number().nullable(),
  discountType: z.literal([0, 1]).transform((code) => DISCOUNT_TYPES[code]),
  /** Negative where the app has saved it. */
  value: z.number(),
  /** Applied without being asked for. */
  isInclude: z.boolean(),
  /** 0: active. */
  status: z.literal([0, 1]),
  /** None stands for all. */
  serviceIds: z.array(z.string()),
});

/** A package that a client holds. */
export const ClientPackageDtoSchema = TermsDtoSchema.extend({
  clientId: z.string(),
  packageTemplateId: z.string(),
  startAt: z.string(),
  /** Its last day. */
  endAt: z.string(),
  usedCount: z.number(),
}).transform(({ packageTemplateId: templateId, status, ...held }) => ({
  ...held,
  templateId,
  active: status === 0,
}));

export const PackageTemplateDtoSchema = TermsDtoSchema.extend({
  durationType: z
    .literal([0, 1, 2, 3])
    .transform((code) => PACKAGE_DURATIONS[code])
    .nullable(),
  /** A translation from before it is out of date. */
  textChangedAt: z.string().default(''),
  translations: TextTranslationsDtoSchema,
}).transform(({ durationType: durationDays, status, ...template }) => ({
  ...template,
  /** Null: its days are chosen when a client gets it. */
  durationDays,
  active: status === 0,
}));

export function toPackageTemplateRequest(draft: PackageTemplateDraft) {
  const { name, durationDays, maxServices, discountType, value, isInclude, active, serviceIds } = draft;
  return {
    name,
    durationType: durationDays && PACKAGE_DURATIONS.indexOf(durationDays),
    maxServices,
    discountType: DISCOUNT_TYPES.indexOf(discountType),
    value: -Math.abs(value),
    isInclude,
    status: active ? 0 : 1,
    serviceIds,
  };
}
