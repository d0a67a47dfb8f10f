import {
  type ActiveAccount,
  businessModules,
  companyHomeRoute,
  type CompanySession,
} from '#/modules/accounts';

type Mode = 'company' | 'client';

export function accountMode(active: ActiveAccount): Mode {
  return active.kind === 'company' ? 'company' : 'client';
}

/** The mode whose screens are shown, which may be another than that of the account. */
export function routeMode(segments: readonly string[]): Mode {
  return segments.includes('(empresa)') ? 'company' : 'client';
}

export function modeHomeRoute(active: ActiveAccount, companySession: CompanySession | null) {
  if (active.kind === 'personal') return '/';
  return companyHomeRoute(businessModules(companySession, active.companyId));
}
