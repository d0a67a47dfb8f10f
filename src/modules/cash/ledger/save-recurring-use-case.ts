import { InvalidLedgerInputError } from '#/modules/cash/errors';

import type { RecurringInput } from './ledger-inputs';
import type { SnapshotLedgerBookRepository } from './snapshot-ledger-book-repository';
import { validateMovement } from './validate-movement';

export class SaveRecurringUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  /** Without an id, it becomes a new one. */
  async execute(companyId: string, id: string | null, input: RecurringInput, key: string): Promise<void> {
    validateMovement(input);
    if (!/^\d{4}-\d{2}-\d{2}$/.test(input.dueDate)) throw new InvalidLedgerInputError('date');
    const expense = { ...input, description: input.description.trim() };
    if (id === null) await this.book.createRecurring(companyId, expense, key);
    else await this.book.updateRecurring(companyId, id, expense, key);
  }
}
