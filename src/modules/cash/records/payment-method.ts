/** How money moves. */
export const PAYMENT_METHODS = ['cash', 'card', 'credit', 'cashReserve'] as const;

export type PaymentMethod = (typeof PAYMENT_METHODS)[number];

/** The reserve, which lies outside the day's register, is the business's own. */
export const CLIENT_PAYMENT_METHODS = ['cash', 'card', 'credit'] as const satisfies readonly PaymentMethod[];

export const PAYMENT_METHOD_CODE = { cash: 0, card: 1, credit: 2, cashReserve: 3 } as const satisfies Record<
  PaymentMethod,
  number
>;

export function paymentMethodFromCode(code: number | null | undefined): PaymentMethod | null {
  return PAYMENT_METHODS.find((method) => PAYMENT_METHOD_CODE[method] === code) ?? null;
}
