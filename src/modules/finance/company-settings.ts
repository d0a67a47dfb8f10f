import { z } from 'zod';

import { DEFAULT_NUMBER_FORMAT } from '#/ui/format/money';

export const MyProfileDtoSchema = z
  .object({
    name: z.string().default(''),
    companyName: z.string().default(''),
    companyCurrency: z.string(),
    companyNumberFormat: z.enum(['dot_thousands', 'comma_thousands']).catch(DEFAULT_NUMBER_FORMAT),
    companyRequiresCashRegister: z.boolean().default(true),
    companyTimeZoneId: z.string().nullable().default(null),
    companyDefaultLanguage: z.string().default('es'),
    companySupportedLanguages: z.array(z.string()).default([]),
  })
  .transform((profile) => ({
    companyName: profile.companyName,
    /** The acting person's, as the company knows them. */
    userName: profile.name,
    currency: profile.companyCurrency,
    numberFormat: profile.companyNumberFormat,
    /** The staff open and close the register's day themselves. */
    requiresCashRegister: profile.companyRequiresCashRegister,
    timeZoneId: profile.companyTimeZoneId,
    /** What the company writes its texts in, and what they are translated to. */
    defaultLanguage: profile.companyDefaultLanguage,
    supportedLanguages: profile.companySupportedLanguages,
  }));

export type CompanySettings = z.output<typeof MyProfileDtoSchema>;

export const DEFAULT_COMPANY_SETTINGS = MyProfileDtoSchema.parse({ companyCurrency: 'COP' });

/** The language that the company writes in, and all of its languages with that one first. */
export function companyLanguages({
  defaultLanguage: base,
  supportedLanguages,
}: Pick<CompanySettings, 'defaultLanguage' | 'supportedLanguages'>): { base: string; all: string[] } {
  return { base, all: [base, ...supportedLanguages.filter((language) => language !== base)] };
}
