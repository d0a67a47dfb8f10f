import { type BusinessModuleFlags, businessModules } from './business-modules';
import type { CompanySession } from './types';
import { useActingCompanySession } from './use-acting-company-session';

const NONE = businessModules(null, '');
const flagsOf = new WeakMap<CompanySession, BusinessModuleFlags>();

/** The acting person's side of the business. All screens share one object until the session changes. */
export function useBusinessModules(): BusinessModuleFlags {
  const session = useActingCompanySession();
  return session ? flagsFor(session) : NONE;
}

function flagsFor(session: CompanySession): BusinessModuleFlags {
  const flags = flagsOf.get(session) ?? businessModules(session, session.companyId);
  flagsOf.set(session, flags);
  return flags;
}
