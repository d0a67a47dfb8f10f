import { z } from 'zod';

export const LoginResultDtoSchema = z.object({
  accessToken: z.string(),
  refreshToken: z.string(),
  /** Null until the profile is complete. */
  clientName: z.string().nullable(),
});

export const MergeResultDtoSchema = LoginResultDtoSchema.extend({
  clientName: z.string().nullable().default(null),
});

export const ClientProfileDtoSchema = z.object({
  name: z.string().nullable(),
  email: z.string().nullable(),
  phone: z.string().nullable(),
});

export const SetProfileResultDtoSchema = z.object({ name: z.string(), phone: z.string().nullable() });

export type LoginResult = z.infer<typeof LoginResultDtoSchema>;
export type ClientProfile = z.infer<typeof ClientProfileDtoSchema>;
export type SavedProfile = z.infer<typeof SetProfileResultDtoSchema>;
