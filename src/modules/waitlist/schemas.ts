import { z } from 'zod';

const WaitlistOfferSchema = z.object({
  employeeId: z.string(),
  employeeName: z.string(),
  date: z.string(),
  startTime: z.string(),
});

export const WaitlistEntryDtoSchema = z.object({
  id: z.string(),
  companyId: z.string(),
  companyName: z.string(),
  companySlug: z.string(),
  companyProfilePhotoBlobId: z.string().nullable().default(null),
  serviceId: z.string(),
  serviceName: z.string(),
  /** Null when the consumer waits for anyone. */
  employeeId: z.string().nullable().default(null),
  employeeName: z.string().nullable().default(null),
  fromDate: z.string(),
  fromTime: z.string(),
  toDate: z.string(),
  toTime: z.string(),
  status: z.enum(['waiting', 'offered']),
  offer: WaitlistOfferSchema.nullable().default(null),
});

export type WaitlistEntry = z.infer<typeof WaitlistEntryDtoSchema>;

/** The slot is wanted between two times of one day (HH:MM:SS). */
export interface JoinWaitlistRequest {
  companyId: string;
  serviceId: string;
  /** Null for anyone. */
  employeeId: string | null;
  date: string;
  fromTime: string;
  toTime: string;
}

export const JoinWaitlistDtoSchema = z.object({ id: z.string(), alreadyJoined: z.boolean() });

export type JoinWaitlistResult = z.infer<typeof JoinWaitlistDtoSchema>;

export const TakeOfferDtoSchema = z.object({ outcome: z.number() });
