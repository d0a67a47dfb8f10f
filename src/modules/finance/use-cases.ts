import type { SnapshotCompanySettingsRepository } from './snapshot-company-settings-repository';
import type { SnapshotFinanceRepository } from './snapshot-finance-repository';

export class GetLocalBusinessFinanceUseCase {
  constructor(private readonly finance: SnapshotFinanceRepository) {}

  execute(companyId: string, date?: string) {
    return this.finance.getLocalBusiness(companyId, date);
  }
}

export class SyncBusinessFinanceUseCase {
  constructor(private readonly finance: SnapshotFinanceRepository) {}

  execute(companyId: string, date: string, includeBalances = true) {
    return this.finance.syncBusiness(companyId, date, includeBalances);
  }
}

export class GetLocalMyFinanceUseCase {
  constructor(private readonly finance: SnapshotFinanceRepository) {}

  execute(companyId: string, employeeId: string) {
    return this.finance.getLocalMine(companyId, employeeId);
  }
}

export class SyncMyFinanceUseCase {
  constructor(private readonly finance: SnapshotFinanceRepository) {}

  execute(companyId: string, employeeId: string, date: string) {
    return this.finance.syncMine(companyId, employeeId, date);
  }
}

export class GetLocalCompanySettingsUseCase {
  constructor(private readonly settings: SnapshotCompanySettingsRepository) {}

  execute(companyId: string) {
    return this.settings.getLocal(companyId);
  }
}

export class SyncCompanySettingsUseCase {
  constructor(private readonly settings: SnapshotCompanySettingsRepository) {}

  execute(companyId: string) {
    return this.settings.sync(companyId);
  }
}
