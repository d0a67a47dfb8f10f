import { useAccountsStore } from '#/modules/accounts';
import { useBookingCompany } from '#/queries/booking/use-booking-company';

/** In which the company's services are priced. */
export function useAgendaCurrency(companyId: string): string {
  const slug = useAccountsStore(
    ({ companies }) => companies.find((one) => one.companyId === companyId)?.slug,
  );
  return useBookingCompany(slug ?? '').data?.currency ?? 'COP';
}
