import type { CashMovementInput } from './ledger-inputs';
import type { SnapshotLedgerBookRepository } from './snapshot-ledger-book-repository';
import { validateMovement } from './validate-movement';

export class AddCashMovementUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  async execute(companyId: string, input: CashMovementInput, key: string): Promise<string> {
    validateMovement(input);
    const description = input.description.trim();
    const thirdPartyFunds = input.kind === 'expense' && input.thirdPartyFunds;
    return this.book.addCashMovement(companyId, { ...input, description, thirdPartyFunds }, key);
  }
}
