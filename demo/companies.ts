import { companyClock } from '../src/modules/accounts/company-clock';

import { ApiError } from './api-error';
import type { Company, StaffMember } from './records';
import type { World } from './world';

export function companyWith(companyId: string, world: World): Company {
  return companyWhere(({ id }) => id === companyId, world);
}

export function companyAt(address: string, world: World): Company {
  return companyWhere(({ slug }) => slug === address, world);
}

function companyWhere(isWanted: (company: Company) => boolean, { companies, neighbours }: World): Company {
  const company = companies.find(isWanted) ?? neighbours.find(isWanted);
  if (!company) throw new ApiError(404, 'COMPANY_NOT_FOUND');
  return company;
}

/** What somebody is for a company. A deactivated artist is nothing there, unless it belongs to them. */
export function memberOf({ staff, employees }: Company, personId: string): StaffMember | undefined {
  const member = staff.find((other) => other.personId === personId);
  if (member?.isOwner) return member;
  return employees.some(({ id, isActive }) => id === member?.employeeId && !isActive) ? undefined : member;
}

export function serviceName({ services }: Company, serviceId: string): string | undefined {
  return services.find(({ id }) => id === serviceId)?.name;
}

export function employeeName({ employees }: Company, employeeId: string | null): string | undefined {
  return employees.find(({ id }) => id === employeeId)?.name;
}

export function demandTranslatable({ supportedLanguages, defaultLanguage }: Company, language: string): void {
  if (language === defaultLanguage || !supportedLanguages.includes(language)) {
    throw new ApiError(409, 'LANGUAGE_NOT_TRANSLATABLE');
  }
}

/** The date on the company's own calendar. */
export function todayAt({ timeZone }: Company): string {
  return companyClock(timeZone).today;
}
