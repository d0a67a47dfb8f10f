import type { SnapshotCompanySettingsRepository } from './snapshot-company-settings-repository';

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
