import { isMissing } from '#/core/http/http-error';
import { InvalidLedgerInputError, RecurringExpenseGoneError } from '#/modules/cash/errors';

import type { RecurringInput } from './ledger-inputs';
import type { SnapshotLedgerBookRepository } from './snapshot-ledger-book-repository';
import { validateMovement } from './validate-movement';

/** Of one that is there already, only what was changed: the ledger moves its date on, and others may change it too. */
export type RecurringSave =
  { id: null; input: RecurringInput } | { id: string; input: Partial<RecurringInput> };

export class SaveRecurringUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  async execute(companyId: string, { id, input }: RecurringSave, key: string): Promise<void> {
    if (id === null) {
      await this.book.createRecurring(companyId, toExpense(input), key);
      return;
    }
    const newest = (await this.book.syncRecurring(companyId)).find((expense) => expense.id === id);
    if (!newest) throw new RecurringExpenseGoneError();
    const { nextDueDate: dueDate, paymentMethod } = newest;
    const expense = toExpense({ ...newest, dueDate, paymentMethod: paymentMethod ?? 'cash', ...input });
    await this.book.updateRecurring(companyId, id, expense, key).catch((error) => {
      // Deleted since it was read.
      throw isMissing(error) ? new RecurringExpenseGoneError() : error;
    });
  }
}

function toExpense(input: RecurringInput): RecurringInput {
  validateMovement(input);
  if (!/^\d{4}-\d{2}-\d{2}$/.test(input.dueDate)) throw new InvalidLedgerInputError('date');
  return { ...input, description: input.description.trim() };
}
