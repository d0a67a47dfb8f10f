import { settleRepeatable } from '#/core/query/settle-write';

import type { CompanyOperations } from './company-operations';
import { operationsOver, type OperationsProblem, validateOperations } from './operations-rules';
import type { SnapshotCompanyOperationsRepository } from './snapshot-company-operations-repository';

export class InvalidCompanyOperations extends Error {
  override readonly name = 'InvalidCompanyOperations';

  constructor(readonly errors: readonly OperationsProblem[]) {
    super(`Ajustes inválidos: ${errors.join(', ')}`);
  }
}

export class SaveCompanyOperationsUseCase {
  constructor(private readonly operations: SnapshotCompanyOperationsRepository) {}

  /** Changes what differs from what was `shown`. The rest stays as others have left it. */
  async execute(
    companyId: string,
    operations: CompanyOperations,
    shown: CompanyOperations,
  ): Promise<CompanyOperations> {
    const problems = validateOperations(operations);
    if (problems.length > 0) throw new InvalidCompanyOperations(problems);
    return settleRepeatable(() =>
      this.operations.save(companyId, (newest) => operationsOver(newest, shown, operations)),
    );
  }
}
