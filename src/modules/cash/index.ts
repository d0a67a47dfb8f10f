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
} from './charges/charge-rows';
export {
  amountToCollect,
  chargedBookingIdsOf,
  chargeLocked,
  type ChargeState,
  chargeStateOf,
  isChargeable,
  visitChargeEntry,
  visitChargeState,
} from './charges/charge-state';
export type { ChargeOutcome } from './charges/charge-visit-use-case';
export {
  commissionAmount,
  commissionChanged,
  commissionExceedsCharge,
  commissionNote,
} from './charges/commissions';
export {
  addPaymentLine,
  checkPayment,
  defaultPayments,
  nothingToRegister,
  type PaymentCheck,
  type PaymentLine,
} from './charges/payments';
export { createCashModule } from './create-cash-module';
export { InvalidCashAmountError, InvalidChargeError } from './errors';
export {
  blocksScreen,
  type CashGateStep,
  countDifference,
  isLeftToOthers,
  snapshotFor,
} from './gate/gate-step';
export type {
  ChargeMessage,
  ChargeResult,
  ChargeStatus,
  ChargeStatusEntry,
  UnbilledVisit,
} from './records/charge-schemas';
export {
  CLIENT_PAYMENT_METHODS,
  PAYMENT_METHOD_CODE,
  PAYMENT_METHODS,
  type PaymentMethod,
  paymentMethodFromCode,
} from './records/payment-method';
export type { RegisterEntry } from './records/register-schemas';
export type { RegisterDayView } from './register/get-register-day-use-case';
