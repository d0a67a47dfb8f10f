import type { BookingCompany, BookingDraft, EmployeeOption } from '#/modules/booking-flow';

export interface ScheduleProps {
  company: BookingCompany;
  draft: BookingDraft;
  /** Null: anyone. */
  onEmployee: (serviceId: string, employee: EmployeeOption | null) => void;
  onDate: (date: string) => void;
  onTime: OnTime;
  onAddService: () => void;
  onContinue: () => void;
  onBack: () => void;
}

/** What the app proposes comes with the `draft` that it is for, and is dropped when that has changed in between. */
export type OnTime = (serviceId: string, time: string | null, draft?: BookingDraft) => void;
