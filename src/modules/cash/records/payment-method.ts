import type { CLIENT_PAYMENT_METHODS } from '#/modules/finance';

/** How money moves. The reserve, which lies outside the day's register, is the business's own. */
export type PaymentMethod = (typeof CLIENT_PAYMENT_METHODS)[number] | 'cashReserve';

export const PAYMENT_METHOD_CODE: Readonly<Record<PaymentMethod, number>> = {
  cash: 0,
  card: 1,
  credit: 2,
  cashReserve: 3,
};

export const PAYMENT_METHODS = Object.keys(PAYMENT_METHOD_CODE) as readonly PaymentMethod[];

export function paymentMethodFromCode(code: number | null | undefined): PaymentMethod | null {
  return PAYMENT_METHODS.find((method) => PAYMENT_METHOD_CODE[method] === code) ?? null;
}
