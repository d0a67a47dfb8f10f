import { z } from 'zod';

/** What the server calls the list in its change notices. */
export const COMPANY_MODULES_COLLECTION = 'companyModules';

export const CompanyModulesDtoSchema = z.array(
  z.object({
    code: z.string(),
    /** False when the company has switched the module off. */
    enabled: z.boolean(),
  }),
);

export type CompanyModule = z.infer<typeof CompanyModulesDtoSchema>[number];
