import { z } from 'zod';

/** Which part of what changed an app asks for. */
export const PageQuery = z.object({
  since: z.string().nullish(),
  cursor: z.string().nullish(),
  pageSize: z.number().int().positive().default(500),
});
