import { settleRepeatable } from '#/core/query/settle-write';

import type { SnapshotFinanceRepository } from './snapshot-finance-repository';

export class InvalidEarningsGoalError extends Error {
  override readonly name = 'InvalidEarningsGoalError';
  override readonly message = 'INVALID_EARNINGS_GOAL';
}

export class SetEarningsGoalUseCase {
  constructor(private readonly finance: SnapshotFinanceRepository) {}

  async execute(companyId: string, employeeId: string, monthlyAmount: number): Promise<number | null> {
    if (!(monthlyAmount > 0)) throw new InvalidEarningsGoalError();
    return settleRepeatable(() => this.finance.setEarningsGoal(companyId, employeeId, monthlyAmount));
  }
}
