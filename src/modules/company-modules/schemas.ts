import { z } from 'zod';

export const CompanyModuleDtoSchema = z.object({
  code: z.string(),
  /** False when the company has switched the module off. */
  enabled: z.boolean(),
});

export type CompanyModule = z.infer<typeof CompanyModuleDtoSchema>;

/** No list at all, as the server answers those who may not read it, counts as an empty one. */
export function toModules(data: unknown): CompanyModule[] {
  return z.array(CompanyModuleDtoSchema).parse(data ?? []);
}

export const AdminCatalogSyncDtoSchema = z.object({
  parts: z.record(
    z.string(),
    z.object({
      hash: z.string().nullable(),
      changed: z.boolean(),
      data: z.unknown().optional(),
      forbidden: z.boolean().optional(),
    }),
  ),
});
