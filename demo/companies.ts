import { ApiError } from './api-error';
import type { Salon } from './salons';
import type { Company, World } from './world';

export function companyWith(companyId: string, { companies }: Pick<World, 'companies'>): Company {
  const company = companies.find(({ id }) => id === companyId);
  if (!company) throw new ApiError(404, 'COMPANY_NOT_FOUND');
  return company;
}

export function serviceName({ services }: Salon, serviceId: string): string | undefined {
  return services.find(({ id }) => id === serviceId)?.name;
}

export function employeeName({ employees }: Salon, employeeId: string | null): string | undefined {
  return employees.find(({ id }) => id === employeeId)?.name;
}
