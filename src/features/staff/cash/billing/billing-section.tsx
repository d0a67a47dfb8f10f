import { useDeferredValue, useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useBillingContext } from '#/features/staff/cash/charge/use-billing-context';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useMoney } from '#/queries/company-settings/use-money';
import { Loading } from '#/ui/kit/loading';

import { BillingHeader, type BillingTab } from './billing-header';
import { DayVisits } from './day-visits';
import { artistsOf, filterVisits } from './filter-visits';
import { PendingVisitsList } from './pending-visits-list';
import { useDayVisits } from './use-day-visits';
import { usePendingVisits } from './use-pending-visits';

interface BillingSectionProps {
  /** The day that is shown first; today when left out. */
  initialDate?: string;
}

/** The visits to charge: those of a day, and those of any day that are not paid. */
export function BillingSection({ initialDate }: BillingSectionProps) {
  const access = useAgendaAccess();
  // What was searched or chosen in one company means nothing in another.
  return access && <Billing key={access.owner.companyId} access={access} initialDate={initialDate} />;
}

function Billing({ access, initialDate }: BillingSectionProps & { access: AgendaAccess }) {
  const { owner } = access;
  const t = useT();
  const { today } = useCompanyClock();
  const [tab, setTab] = useState<BillingTab>('day');
  // Today goes on while nobody has chosen: the screen may stay open for days.
  const [chosenDate, setDate] = useState(initialDate);
  const date = chosenDate ?? today;
  const [search, setSearch] = useState('');
  const [artistId, setArtistId] = useState<string | null>(null);
  // The device reads one after the other: what the day shows comes first.
  const names = useBillingContext(access);
  // Dashes would stand for the services and artists until then.
  const isNaming = useAgendaCalendarLists(access).isPending;
  const { money } = useMoney(owner.companyId);
  const day = useDayVisits(owner, date, today);
  // Those of two months take long to read: the day that is looked at goes first.
  const [isDayShown, setDayShown] = useState(false);
  if (!isDayShown && !isNaming && !day.isPending) setDayShown(true);
  const pending = usePendingVisits(owner.companyId, today, isDayShown);
  // The letters show as they are typed, on slow phones too.
  const query = useDeferredValue(search);

  const artists = isNaming ? [] : artistsOf(tab === 'day' ? day.visits : pending.items);
  return (
    <CashScreen
      title={t('quorvane.cash.billing.title')}
      scroll={false}
      header={
        <BillingHeader
          tab={tab}
          onTab={(next) => {
            setTab(next);
            setArtistId(null);
          }}
          pendingCount={pending.isPending || pending.isIncomplete ? null : pending.items.length}
          date={date}
          today={today}
          onDate={setDate}
          search={search}
          onSearch={setSearch}
          artists={artists.map((id) => ({ id, name: names.artistName(id) }))}
          artistId={artistId !== null && artists.includes(artistId) ? artistId : null}
          onArtist={setArtistId}
        />
      }
      testID="billing-screen"
    >
      {isNaming ? (
        <Loading />
      ) : tab === 'day' ? (
        <DayVisits
          // Another day begins at its first visit.
          key={date}
          date={date}
          today={today}
          day={day}
          found={filterVisits(day.visits, query, artistId)}
          names={names}
        />
      ) : (
        <PendingVisitsList
          pending={pending}
          found={filterVisits(pending.items, query, artistId)}
          today={today}
          names={names}
          money={money}
        />
      )}
    </CashScreen>
  );
}
