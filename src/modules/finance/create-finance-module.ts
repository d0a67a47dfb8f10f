import type { Infrastructure } from '#/core/infrastructure';

import { SnapshotCompanySettingsRepository } from './snapshot-company-settings-repository';
import { GetLocalCompanySettingsUseCase, SyncCompanySettingsUseCase } from './use-cases';

export function createFinanceModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const companySettings = new SnapshotCompanySettingsRepository(staffHttpClient, rowStore);
  return {
    getLocalCompanySettingsUseCase: new GetLocalCompanySettingsUseCase(companySettings),
    syncCompanySettingsUseCase: new SyncCompanySettingsUseCase(companySettings),
  };
}
