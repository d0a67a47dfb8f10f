import type { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';

import { CompanySessionRefusedError } from './company-session-refused-error';
import type { HttpCompanyAccountsRepository } from './http-company-accounts-repository';
import { readCompanySession } from './read-company-session';
import type { CompanySession } from './types';

/** Gives the session to act for a company, with the rights as they are now: the one held, or else a new one. */
export class EnsureCompanySessionUseCase {
  constructor(
    private readonly accounts: Pick<HttpCompanyAccountsRepository, 'openSession'>,
    private readonly staffSession: Pick<
      SecureStoreStaffSessionRepository,
      'getCurrentSession' | 'renew' | 'applyTokens'
    >,
  ) {}

  async execute(companyId: string): Promise<CompanySession> {
    const held = readCompanySession(this.staffSession.getCurrentSession()?.accessToken ?? '');
    if (held?.companyId === companyId) {
      const renewed = readCompanySession((await this.staffSession.renew()) ?? '');
      if (renewed?.companyId === companyId) return renewed;
    }

    const { accessToken, refreshToken } = await this.accounts.openSession(companyId);
    const session = readCompanySession(accessToken);
    if (session?.companyId !== companyId) {
      throw new CompanySessionRefusedError('La sesión recibida no corresponde a esa empresa.');
    }
    await this.staffSession.applyTokens(accessToken, refreshToken);
    return session;
  }
}
