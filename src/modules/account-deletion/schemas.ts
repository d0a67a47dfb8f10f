import { z } from 'zod';

const instant = z.string().nullable().default(null);

export const AccountDeletionStatusDtoSchema = z.object({
  /** Requested, and not yet run. */
  pending: z.boolean(),
  requestedAt: instant,
  earliestExecutionAt: instant,
  /** When the server's next deletions are due: the one to show. */
  nextRunAt: instant,
  /** Whether clients with bookings to come are told. */
  notifyClients: z.boolean(),
  /** The companies that go with the account. */
  companyNames: z.array(z.string()),
});

const REAUTH_METHODS = ['email-code', 'google'] as const;

export const AccountDeletionPreviewDtoSchema = z.object({
  alreadyPending: z.boolean(),
  /** How the user can prove who they are, as far as the app knows the ways. */
  reauthMethods: z
    .array(z.string())
    .transform((offered) => offered.flatMap((name) => REAUTH_METHODS.filter((method) => method === name))),
  companies: z.array(
    z.object({
      companyId: z.string(),
      name: z.string(),
      /** Else the user only leaves it. */
      willBeDeleted: z.boolean(),
      futureBookings: z.number(),
      clientsWithFutureBookings: z.number(),
    }),
  ),
  /** The user's own visits to come, which are cancelled. */
  ownFutureBookings: z.number(),
  /** The user must say whether clients with bookings to come are told. */
  askToNotifyClients: z.boolean(),
});

export type AccountDeletionStatus = z.infer<typeof AccountDeletionStatusDtoSchema>;
export type AccountDeletionPreview = z.infer<typeof AccountDeletionPreviewDtoSchema>;
