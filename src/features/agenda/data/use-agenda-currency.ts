import { useBookingCompany } from '#/features/booking/use-booking-company';
import { useAccountsStore } from '#/modules/accounts';

/** In which the company's services are priced. */
export function useAgendaCurrency(companyId: string): string {
  const slug = useAccountsStore(
    ({ companies }) => companies.find((one) => one.companyId === companyId)?.slug,
  );
  return useBookingCompany(slug ?? '').data?.currency ?? 'COP';
}
