import type { CompanyOperations } from './company-operations';
import type { SnapshotCompanyOperationsRepository } from './snapshot-company-operations-repository';

export class GetLocalCompanyOperationsUseCase {
  constructor(private readonly operations: SnapshotCompanyOperationsRepository) {}

  execute(companyId: string): Promise<CompanyOperations | null> {
    return this.operations.getLocal(companyId);
  }
}

export class SyncCompanyOperationsUseCase {
  constructor(private readonly operations: SnapshotCompanyOperationsRepository) {}

  execute(companyId: string): Promise<CompanyOperations> {
    return this.operations.sync(companyId);
  }
}
