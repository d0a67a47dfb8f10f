import { dateParameter } from '#/ui/format/address-parameters';
import { toIsoDate } from '#/ui/format/calendar';

/** What the form opens with. */
export interface AbsenceStart {
  /** That of an absence that exists. */
  id: string | null;
  date: string;
  employeeId: string | null;
  /** The whole business closes. */
  isBusiness: boolean;
}

/** In an address. */
export interface AbsenceParameters {
  id?: string;
  date?: string;
  employeeId?: string;
  business?: string;
}

export function absenceStartFrom({ id, date, employeeId, business }: AbsenceParameters): AbsenceStart {
  return {
    id: id || null,
    date: dateParameter(date) ?? toIsoDate(new Date()),
    employeeId: employeeId || null,
    isBusiness: business === '1',
  };
}
