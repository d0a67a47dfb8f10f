import { z } from 'zod';

/** Where clients nearby find the company. Nobody is shown the place itself. */
export const CompanyLocationDtoSchema = z.object({
  latitude: z.number().nullable(),
  longitude: z.number().nullable(),
});

export type CompanyLocation = z.output<typeof CompanyLocationDtoSchema>;

export const CompanyPrivacyDtoSchema = z.object({
  address: z.string().nullable(),
  /** Only its clients and the followers that it lets in find it and see its posts. */
  isPrivate: z.boolean(),
  showAddressInProfile: z.boolean(),
  /** A new post shows the address unless somebody switches it off. */
  addressInPostsDefault: z.boolean(),
});

export type CompanyPrivacy = z.output<typeof CompanyPrivacyDtoSchema>;

export type PrivacySwitches = Omit<CompanyPrivacy, 'address'>;
