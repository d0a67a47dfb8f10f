import { decodeJwtPayload } from '#/core/sessions/jwt';

import type { CompanySession } from './types';

/** Null for a token that names no company. */
export function readCompanySession(staffAccessToken: string): CompanySession | null {
  const claims = decodeJwtPayload(staffAccessToken);
  const companyId = textOrNull(claims?.companyId);
  if (!claims || !companyId) return null;
  return {
    companyId,
    permissions: listOf(claims.perm),
    employeeId: textOrNull(claims.employeeId),
    fullService: claims.scope === 'full',
    squadEmployeeIds: listOf(claims.squad),
    timeZone: textOrNull(claims.tz),
    disabledModules: listOf(claims.modOff),
  };
}

function textOrNull(claim: unknown): string | null {
  return typeof claim === 'string' && claim !== '' ? claim : null;
}

function listOf(claim: unknown): string[] {
  return typeof claim === 'string' ? claim.split(',').filter(Boolean) : [];
}
