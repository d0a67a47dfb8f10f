import { assertPersonStayed, localDataGeneration, PersonLeftError } from '#/core/data-generation';
import { HttpError } from '#/core/http/http-error';
import type { SerialQueue } from '#/platform/serial-queue';

import { CompanySessionRefusedError } from './company-session-refused-error';
import type { EnsureCompanySessionUseCase } from './ensure-company-session-use-case';
import type { HttpCompanyAccountsRepository } from './http-company-accounts-repository';
import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';
import { ACTING_PERSONALLY, type ActingAccount, type CompanyAccount, type LoadedAccounts } from './types';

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
    const generation = localDataGeneration();
    const companies = await this.accounts.getAccounts();
    // The choice is read last, so that a switch made while the list was on its way counts.
    const account = await this.changes.run(() => {
      assertPersonStayed(generation);
      return this.chosenAmong(companies);
    });
    return { companies, ...account };
  }

  private async chosenAmong(companies: CompanyAccount[]): Promise<ActingAccount | null> {
    const companyId = await this.accountStorage.getSavedCompanyId();
    if (!companyId) return ACTING_PERSONALLY;
    if (!companies.some((company) => company.companyId === companyId)) {
      await this.accountStorage.saveCompanyId(null);
      return ACTING_PERSONALLY;
    }
    const account = await this.actingFor(companyId);
    // Going back to the personal account waits for nobody, so it may have happened meanwhile.
    const isStillChosen = (await this.accountStorage.getSavedCompanyId()) === companyId;
    return isStillChosen ? account : ACTING_PERSONALLY;
  }

  /** One company that gives no session must not hide the others. */
  private async actingFor(companyId: string): Promise<ActingAccount | null> {
    try {
      const companySession = await this.ensureCompanySession.execute(companyId);
      return { active: { kind: 'company', companyId }, companySession };
    } catch (error) {
      if (error instanceof PersonLeftError) throw error;
      return isRefusal(error) ? ACTING_PERSONALLY : null;
    }
  }
}

/** Anything else may pass, and throws nobody out of what they do for the company. */
function isRefusal(error: unknown): boolean {
  if (error instanceof CompanySessionRefusedError) return true;
  return error instanceof HttpError && error.status < 500 && ![408, 409, 429].includes(error.status);
}
