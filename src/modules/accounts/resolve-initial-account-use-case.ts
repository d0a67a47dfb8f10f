import type { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';

import { readCompanySession } from './read-company-session';
import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';
import { ACTING_PERSONALLY, type ActingAccount } from './types';

/** Tells from this device alone which account to act as; null when that needs the server. */
export class ResolveInitialAccountUseCase {
  constructor(
    private readonly accountStorage: Pick<SecureStoreActiveAccountStorage, 'getSavedCompanyId'>,
    private readonly staffSession: Pick<SecureStoreStaffSessionRepository, 'getCurrentSession'>,
  ) {}

  async execute(): Promise<ActingAccount | null> {
    const companyId = await this.accountStorage.getSavedCompanyId();
    if (!companyId) return ACTING_PERSONALLY;
    const companySession = readCompanySession(this.staffSession.getCurrentSession()?.accessToken ?? '');
    if (companySession?.companyId !== companyId) return null;
    return { active: { kind: 'company', companyId }, companySession };
  }
}
