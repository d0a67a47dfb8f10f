import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { MissingFigures } from '#/features/staff/finance/missing-figures';
import type { AgendaAccess } from '#/modules/agenda';
import { type MyFinance, projection } from '#/modules/finance';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { useMoney } from '#/queries/company-settings/use-money';
import { Loading } from '#/ui/kit/loading';

import { MyFinanceCards } from './my-finance-cards';
import { useMonthAndWeekBookings } from './use-month-and-week-bookings';

interface MyFiguresProps {
  access: AgendaAccess;
  employeeId: string;
  /** YYYY-MM-DD. */
  today: string;
  finance: LocalFirstResult<MyFinance>;
}

/** What somebody earns, and will have earned once the bookings that stand have been done. */
export function MyFigures({ access, employeeId, today, finance }: MyFiguresProps) {
  const { companyId } = access.owner;
  const t = useT();
  const { money } = useMoney(companyId);
  const artists = useAgendaCalendarLists(access).data?.artists ?? [];
  const services = artists.find(({ id }) => id === employeeId)?.services;
  const catalog = useServiceCatalog(companyId).data?.services;
  const bookings = useMonthAndWeekBookings(access.owner, today);
  const { data, isError, isSyncSettled, refetch } = finance;
  if (isError) return <MissingFigures title={t('quorvane.finance.earnings')} onRetry={refetch} />;
  if (!data) return <Loading />;
  const { earnings } = data;
  const prices = new Map(catalog?.map(({ id, price }) => [id, price]));
  const catalogPrice = (serviceId: string) => prices.get(serviceId) ?? null;
  // Not everybody may read their own terms, and without them nobody can tell what a booking brings.
  const isKnown = services && catalog && bookings && earnings;
  return (
    <MyFinanceCards
      finance={data}
      money={money}
      companyId={companyId}
      employeeId={employeeId}
      projection={
        isKnown ? projection({ today, employeeId, bookings, services, catalogPrice, earnings }) : null
      }
      onRetry={isSyncSettled ? refetch : undefined}
    />
  );
}
