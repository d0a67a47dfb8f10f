import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';
import type { SerialQueue } from '#/platform/serial-queue';

import type { EnsureCompanySessionUseCase } from './ensure-company-session-use-case';
import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';
import { ACTING_PERSONALLY, type ActingAccount } from './types';

export class SwitchAccountUseCase {
  constructor(
    private readonly accountStorage: Pick<SecureStoreActiveAccountStorage, 'saveCompanyId'>,
    private readonly ensureCompanySession: Pick<EnsureCompanySessionUseCase, 'execute'>,
    private readonly changes: SerialQueue,
  ) {}

  /** Null for the personal account, which keeps the company's session: going back needs no new one. */
  async execute(companyId: string | null): Promise<ActingAccount> {
    if (companyId === null) {
      await this.accountStorage.saveCompanyId(null);
      return ACTING_PERSONALLY;
    }
    const generation = localDataGeneration();
    return this.changes.run(async () => {
      assertPersonStayed(generation);
      const companySession = await this.ensureCompanySession.execute(companyId);
      // The next person would start in this company.
      assertPersonStayed(generation);
      await this.accountStorage.saveCompanyId(companyId);
      return { active: { kind: 'company', companyId }, companySession };
    });
  }
}
