export { type BillingVisit, billingVisits, pendingToBill } from './charges/billing-visits';
export type { ChargeRequest } from './charges/charge-request';
export {
  applyRowEdit,
  bookingsToComplete,
  buildChargeRows,
  type ChargeRow,
  type ChargeRowEdit,
  type Commission,
  isInvalidChargeRow,
  remainingToPay,
  totalToCharge,
  withMessages,
} from './charges/charge-rows';
export {
  amountToCollect,
  chargedBookingIdsOf,
  chargeLocked,
  type ChargeState,
  isChargeable,
  isOwed,
  MONEY_TOLERANCE,
  unchargedServices,
  visitChargeEntry,
  visitChargeState,
} from './charges/charge-state';
export {
  commissionAmount,
  commissionChanged,
  commissionExceedsCharge,
  commissionNote,
} from './charges/commissions';
export type { NotCompleted } from './charges/complete-bookings-use-case';
export { type DayCollectionItem, type DayCollections, dayCollections } from './charges/day-collections';
export {
  addPaymentLine,
  checkPayment,
  defaultPayments,
  nothingToRegister,
  type PaymentCheck,
  type PaymentLine,
} from './charges/payments';
export {
  balancesOfExtended,
  byDay,
  pendingTotal,
  type PendingVisit,
  pendingVisits,
} from './charges/pending-visits';
export { createCashModule } from './create-cash-module';
export {
  BalanceChangedError,
  RecurringExpenseGoneError,
  UnreadableVisitError,
  VisitChangedError,
} from './errors';
export {
  blocksScreen,
  type CashGateStep,
  countDifference,
  isLeftToOthers,
  snapshotFor,
} from './gate/gate-step';
export { type ArtistBalanceRow, artistBalances } from './ledger/artist-balances';
export {
  EMPLOYEE_MOVEMENT_KINDS,
  type EmployeeMovementKind,
  movementNeedsPayment,
  suggestedAmount,
} from './ledger/employee-movements';
export type { CashMovementInput, EmployeeMovementInput, RecurringInput } from './ledger/ledger-inputs';
export {
  type CancelKind,
  cancelKind,
  expensesAndIncome,
  type LedgerPeriod,
  paidToArtists,
  periodRange,
  splitBusinessLines,
  thirdPartyTransactions,
} from './ledger/ledger-lines';
export {
  type ArtistAccount,
  type Cutoff,
  type LedgerLine,
  type MovementsReport,
  type RecurringExpense,
} from './ledger/ledger-schemas';
export { sortRecurring } from './ledger/recurring-expenses';
export type { EmployeeMovementResult } from './ledger/register-employee-movement-use-case';
export type { RecurringSave } from './ledger/save-recurring-use-case';
export type { ReceiptRequest, StatementRequest } from './receipts/receipt-requests';
export type { ChargeMessage, ChargeStatus, ChargeStatusEntry } from './records/charge-schemas';
export { PAYMENT_METHODS, type PaymentMethod } from './records/payment-method';
export type { RegisterEntry } from './records/register-schemas';
export type { ExpectedCash } from './register/close-register-day-use-case';
