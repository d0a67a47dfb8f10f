import { useEffect, useState } from 'react';

import { ReadsStoredOnly } from '#/core/query/use-local-first';
import { cashAccess, useActingCompanySession, useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useBusinessFinance } from '#/queries/finance/use-business-finance';
import { useMyFinance } from '#/queries/finance/use-my-finance';
import { monthOf } from '#/ui/format/calendar';

import { useDashboardView } from './use-dashboard-view';
import { useRecentBookings } from './use-today-summary';

/** By then the first screen has what it needs of the device. */
const DELAY_MS = 1000;

/** Has the device read what the company's home shows while people look at another screen. */
export function HomeAhead() {
  const access = useAgendaAccess();
  const { today } = useCompanyClock();
  const [isReading, setReading] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReading(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, [today]);
  return (
    access &&
    isReading && (
      <ReadsStoredOnly value>
        <HomeReads access={access} today={today} onBegun={() => setReading(false)} />
      </ReadsStoredOnly>
    )
  );
}

interface HomeReadsProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
  /** The reads end by themselves. */
  onBegun: () => void;
}

/** All that would move the home if it came later, since it is drawn at once. */
function HomeReads({ access, today, onBegun }: HomeReadsProps) {
  const { companyId } = access.owner;
  const session = useActingCompanySession();
  const cash = cashAccess(session, companyId);
  useDashboardView('business');
  useAgendaDay(access.owner, today);
  useRecentBookings(access.owner, today);
  useAgendaContext(access, monthOf(today));
  useBusinessFinance(companyId, today, cash.readBook);
  useMyFinance(companyId, session?.employeeId ?? null, today, true);
  useChargeStatuses(companyId, today.slice(0, 7), cash.billing);
  useCompanySettings(companyId);
  useEffect(onBegun, [onBegun]);
  return null;
}
