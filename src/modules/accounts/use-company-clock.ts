import { useEffect, useState } from 'react';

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
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), 60_000);
    return () => clearInterval(timer);
  }, []);
  const { today, minutes } = companyClock(timeZone, now);
  return { today, nowMinutes: minutes };
}
