import { useNow } from '#/ui/format/use-now';

import { companyClock } from './company-clock';
import { useActingCompanySession } from './use-acting-company-session';

interface CompanyClock {
  /** YYYY-MM-DD. */
  today: string;
  /** The minute of the day, from 0. */
  nowMinutes: number;
}

/** The acting company's own date and time, each minute anew. */
export function useCompanyClock(): CompanyClock {
  const timeZone = useActingCompanySession()?.timeZone ?? null;
  const { today, minutes } = companyClock(timeZone, useNow());
  return { today, nowMinutes: minutes };
}
