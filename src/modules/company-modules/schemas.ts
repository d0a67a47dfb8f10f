import { z } from 'zod';

export const CompanyModulesDtoSchema = z.array(
  z.object({
    code: z.string(),
    /** False when the company has switched the module off. */
    enabled: z.boolean(),
  }),
);

export type CompanyModule = z.infer<typeof CompanyModulesDtoSchema>[number];
