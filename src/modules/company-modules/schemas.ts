import { z } from 'zod';

import { wholeList } from '#/core/sync/whole-list';

/** What the server calls the list in its change notices. */
export const COMPANY_MODULES_COLLECTION = 'companyModules';

/** Without one that is switched off, it would pass for on. */
export const CompanyModulesDtoSchema = wholeList(
  z.object({
    code: z.string(),
    /** False when the company has switched the module off. */
    enabled: z.boolean(),
  }),
);

export type CompanyModule = z.infer<typeof CompanyModulesDtoSchema>[number];
