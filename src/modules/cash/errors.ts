export class InvalidCashAmountError extends Error {
  override readonly name = 'InvalidCashAmountError';
  override readonly message = 'invalid cash amount';
}

export class InvalidChargeError extends Error {
  override readonly name = 'InvalidChargeError';

  constructor(readonly reason: 'empty' | 'amount' | 'payment') {
    super(`invalid charge: ${reason}`);
  }
}

/** This version of the app can't read one of its services: charged without it, the visit would count as paid. */
export class UnreadableVisitError extends Error {
  override readonly name = 'UnreadableVisitError';
}

/** Others have changed, cancelled or deleted one of its services: it would be charged as it was. */
export class VisitChangedError extends Error {
  override readonly name = 'VisitChangedError';
}

/** Somebody has deleted it: nothing is left to change. */
export class RecurringExpenseGoneError extends Error {
  override readonly name = 'RecurringExpenseGoneError';
}

/** What the amount was proposed from has changed since. */
export class BalanceChangedError extends Error {
  override readonly name = 'BalanceChangedError';
}

export class InvalidLedgerInputError extends Error {
  override readonly name = 'InvalidLedgerInputError';

  constructor(readonly field: 'amount' | 'description' | 'date') {
    super(`invalid ledger input: ${field}`);
  }
}
