import { z } from 'zod';

import { CountedDate, CountedTime } from '#/core/sync/counted-times';

/** The server numbers them in this order. */
const VISIT_STATUSES = ['pending', 'confirmed', 'cancelled', 'completed', 'noShow'] as const;

export type VisitStatus = (typeof VISIT_STATUSES)[number];

const VisitProcedureSchema = z.object({
  serviceName: z.string(),
  employeeName: z.string(),
  serviceId: z.string().default(''),
  employeeId: z.string().default(''),
  /** The service was attended. */
  completed: z.boolean().default(false),
  serviceImageBlobId: z.string().nullable().default(null),
});

export type VisitProcedure = z.infer<typeof VisitProcedureSchema>;

/** What the consumer has booked at one company for one day. Its id is the booking group's. */
export const VisitDtoSchema = z
  .object({
    bookingGroupId: z.string(),
    companyId: z.string().default(''),
    companySlug: z.string(),
    companyName: z.string(),
    companyProfilePhotoBlobId: z.string().nullable().default(null),
    companyContactWhatsApp: z.string().nullable().default(null),
    date: CountedDate,
    firstStartTime: CountedTime,
    procedures: z.array(VisitProcedureSchema),
    status: z.literal([0, 1, 2, 3, 4]).default(0),
    /** The instant from which the consumer may confirm; null when that is always possible. */
    confirmationOpensAt: z.string().nullable().default(null),
  })
  .transform(({ bookingGroupId, firstStartTime, status, ...visit }) => ({
    ...visit,
    id: bookingGroupId,
    startTime: firstStartTime,
    status: VISIT_STATUSES[status],
  }));

export type Visit = z.output<typeof VisitDtoSchema>;
