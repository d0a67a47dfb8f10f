import { z } from 'zod';

export const MessageVariableDtoSchema = z.object({
  token: z.string(),
  label: z.string(),
  sample: z.string(),
});

/** What may stand for a value in a message: `{{token}}`. */
export type MessageVariable = z.infer<typeof MessageVariableDtoSchema>;
