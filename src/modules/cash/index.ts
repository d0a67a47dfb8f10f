export { type BillingVisit, billingVisits, pendingToBill } from './charges/billing-visits';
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
export { InvalidCashAmountError, InvalidChargeError } from './errors';
export type { ChargeStatus } from './records/charge-schemas';
export {
  CLIENT_PAYMENT_METHODS,
  PAYMENT_METHOD_CODE,
  PAYMENT_METHODS,
  type PaymentMethod,
  paymentMethodFromCode,
} from './records/payment-method';
