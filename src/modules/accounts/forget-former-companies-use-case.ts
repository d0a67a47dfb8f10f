import type { SqliteRowStore } from '#/core/database/row-store';
import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';
import { clearCompanyData } from '#/core/query/clear-company-data';
import { inRows } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';
import { createSerialQueue } from '#/platform/serial-queue';

import type { CompanyAccount } from './types';

const KNOWN = inRows<CompanyAccount>('own-companies', ({ companyId }) => companyId);

/** Deletes from this device what it holds of companies that the person no longer works for. */
export class ForgetFormerCompaniesUseCase {
  private readonly snapshots: Snapshots;
  /** Two lists may come shortly after each other: a company has gone from one of them only. */
  private readonly inOrder = createSerialQueue();

  constructor(store: SqliteRowStore) {
    this.snapshots = new Snapshots(store);
  }

  /** Takes the list that the server just gave, and gives the companies that have gone from it. */
  execute(companies: readonly CompanyAccount[]): Promise<CompanyAccount[]> {
    const generation = localDataGeneration();
    return this.inOrder.run(() => this.forgetOthersThan(companies, generation));
  }

  private async forgetOthersThan(companies: readonly CompanyAccount[], generation: number) {
    const known = (await this.snapshots.read(KNOWN)) ?? [];
    assertPersonStayed(generation);
    const current = new Set(companies.map(({ companyId }) => companyId));
    const former = known.filter(({ companyId }) => !current.has(companyId));
    for (const { companyId } of former) await clearCompanyData(companyId);
    assertPersonStayed(generation);
    await this.snapshots.sync(KNOWN, async () => [...companies]);
    return former;
  }
}
