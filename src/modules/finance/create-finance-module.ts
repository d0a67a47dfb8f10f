import type { Infrastructure } from '#/core/infrastructure';

import { SetEarningsGoalUseCase } from './set-earnings-goal-use-case';
import { SnapshotCompanySettingsRepository } from './snapshot-company-settings-repository';
import { SnapshotFinanceRepository } from './snapshot-finance-repository';
import {
  GetLocalBusinessFinanceUseCase,
  GetLocalCompanySettingsUseCase,
  GetLocalMyFinanceUseCase,
  SyncBusinessFinanceUseCase,
  SyncCompanySettingsUseCase,
  SyncMyFinanceUseCase,
} from './use-cases';

export function createFinanceModule({
  staffHttpClient,
  ledgerHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'ledgerHttpClient' | 'rowStore'>) {
  const finance = new SnapshotFinanceRepository(ledgerHttpClient, rowStore);
  const companySettings = new SnapshotCompanySettingsRepository(staffHttpClient, rowStore);
  return {
    getLocalBusinessFinanceUseCase: new GetLocalBusinessFinanceUseCase(finance),
    syncBusinessFinanceUseCase: new SyncBusinessFinanceUseCase(finance),
    getLocalMyFinanceUseCase: new GetLocalMyFinanceUseCase(finance),
    syncMyFinanceUseCase: new SyncMyFinanceUseCase(finance),
    setEarningsGoalUseCase: new SetEarningsGoalUseCase(finance),
    getLocalCompanySettingsUseCase: new GetLocalCompanySettingsUseCase(companySettings),
    syncCompanySettingsUseCase: new SyncCompanySettingsUseCase(companySettings),
  };
}
