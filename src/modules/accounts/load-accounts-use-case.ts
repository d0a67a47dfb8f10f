import { HttpError } from '#/core/http/http-error';
import type { SerialQueue } from '#/platform/serial-queue';

import { CompanySessionRefusedError } from './company-session-refused-error';
import type { EnsureCompanySessionUseCase } from './ensure-company-session-use-case';
import type { HttpCompanyAccountsRepository } from './http-company-accounts-repository';
import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';
import {
  ACTING_PERSONALLY,
  type ActingAccount,
  type CompanyAccount,
  type CompanySession,
  type LoadedAccounts,
} from './types';

/** Gives the person's companies, and the account that the person chose last. */
export class LoadAccountsUseCase {
  constructor(
    private readonly accounts: Pick<HttpCompanyAccountsRepository, 'getAccounts'>,
    private readonly accountStorage: Pick<
      SecureStoreActiveAccountStorage,
      'getSavedCompanyId' | 'saveCompanyId'
    >,
    private readonly ensureCompanySession: Pick<EnsureCompanySessionUseCase, 'execute'>,
    /** Shared with the switch: there is one company session, so they open theirs one after the other. */
    private readonly changes: SerialQueue,
  ) {}

  async execute(): Promise<LoadedAccounts> {
    const companies = await this.accounts.getAccounts();
    // The choice is read last, so that a switch made while the list was on its way counts.
    const account = await this.changes.run(() => this.chosenAmong(companies));
    return { companies, ...account };
  }

  private async chosenAmong(companies: CompanyAccount[]): Promise<ActingAccount> {
    const companyId = await this.accountStorage.getSavedCompanyId();
    if (!companyId) return ACTING_PERSONALLY;
    if (!companies.some((company) => company.companyId === companyId)) {
      await this.accountStorage.saveCompanyId(null);
      return ACTING_PERSONALLY;
    }
    const companySession = await this.sessionUnlessRefused(companyId);
    // Going back to the personal account waits for nobody, so it may have happened meanwhile.
    const isStillChosen = (await this.accountStorage.getSavedCompanyId()) === companyId;
    if (!companySession || !isStillChosen) return ACTING_PERSONALLY;
    return { active: { kind: 'company', companyId }, companySession };
  }

  /** One company that the server refuses must not hide the others. */
  private async sessionUnlessRefused(companyId: string): Promise<CompanySession | null> {
    try {
      return await this.ensureCompanySession.execute(companyId);
    } catch (error) {
      if (error instanceof HttpError || error instanceof CompanySessionRefusedError) return null;
      throw error;
    }
  }
}
