import { z } from 'zod';

import { CountedDate, CountedTime } from '#/core/sync/counted-times';
import { TimeSchema } from '#/modules/agenda';

const STATES = ['waiting', 'offered', 'took', 'left', 'removed', 'expired'] as const;
const OUTCOMES = ['pending', 'took', 'declined', 'lost', 'left'] as const;

export type StaffWaitlistOffer = z.output<typeof WaitlistOfferDtoSchema>;
export type StaffWaitlistEntry = z.output<typeof WaitlistEntryDtoSchema>;

/** What the form of a new entry holds. Its times are HH:MM. */
export interface StaffWaitlistInput {
  clientId: string | null;
  serviceId: string | null;
  /** Null: anyone. */
  employeeId: string | null;
  fromDate: string;
  fromTime: string;
  toDate: string;
  toTime: string;
}

/** A free time for somebody who waits. */
export interface WaitlistSlotOffer {
  employeeId: string;
  date: string;
  startTime: string;
}

const WaitlistOfferDtoSchema = z
  .object({
    offerId: z.string(),
    employeeId: z.string(),
    employeeName: z.string().nullable(),
    date: z.string(),
    startTime: CountedTime,
    endTime: CountedTime,
    status: z.literal([0, 1, 2, 3, 4]).transform((code) => OUTCOMES[code]),
    notifiedAt: z.string(),
    respondedAt: z.string().nullable(),
  })
  .transform(({ status: outcome, ...offer }) => ({ ...offer, outcome }));

export const WaitlistEntryDtoSchema = z
  .object({
    id: z.string(),
    clientId: z.string(),
    clientName: z.string(),
    serviceId: z.string(),
    serviceName: z.string(),
    /** Null: anyone. */
    employeeId: z.string().nullable(),
    employeeName: z.string().nullable(),
    fromDate: CountedDate,
    fromTime: CountedTime,
    toDate: CountedDate,
    toTime: CountedTime,
    status: z.literal([0, 1, 2, 3, 4, 5]).transform((code) => STATES[code]),
    offeredDate: z.string().nullable(),
    offeredStartTime: TimeSchema.nullable(),
    offeredEmployeeName: z.string().nullable(),
    createdAt: z.string(),
    updatedAt: z.string(),
    offers: z.array(WaitlistOfferDtoSchema),
  })
  .transform(({ status: state, ...entry }) => ({ ...entry, state }));
