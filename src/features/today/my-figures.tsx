import { useAgendaCalendarLists } from '#/features/agenda/data/use-agenda-calendar-lists';
import { useServiceCatalog } from '#/features/booking/services/use-service-catalog';
import { useMoney } from '#/features/company-settings/use-money';
import { MyFinanceCards } from '#/features/finance/mine/my-finance-cards';
import type { AgendaAccess, AgendaBooking } from '#/modules/agenda';
import { type MyFinance, projection } from '#/modules/finance';

interface MyFiguresProps {
  access: AgendaAccess;
  employeeId: string;
  /** YYYY-MM-DD. */
  today: string;
  finance: MyFinance;
  /** Those of this week and month, by which people will earn more. */
  bookings: readonly AgendaBooking[];
}

/** What somebody earns, and will have earned once the bookings that stand have been done. */
export function MyFigures({ access, employeeId, today, finance, bookings }: MyFiguresProps) {
  const { companyId } = access.owner;
  const { money, numberFormat } = useMoney(companyId);
  const artists = useAgendaCalendarLists(access).data?.artists ?? [];
  const services = artists.find(({ id }) => id === employeeId)?.services;
  const catalog = useServiceCatalog(companyId).data?.services ?? [];
  const prices = new Map(catalog.map(({ id, price }) => [id, price]));
  return (
    <MyFinanceCards
      {...{ finance, money, numberFormat, companyId, employeeId }}
      projection={projection({
        ...{ today, employeeId },
        // Not everybody may read their own terms, and without them nobody can tell what a booking brings.
        ...(services ? { services, bookings } : { services: [], bookings: [] }),
        catalogPrice: (serviceId) => prices.get(serviceId) ?? null,
        earnings: finance.earnings,
      })}
    />
  );
}
