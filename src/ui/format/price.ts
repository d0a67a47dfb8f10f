import { roundToCents } from '#/core/round-to-cents';

import { currencySymbol } from './money';

/**
 * A catalogue price, as its currency's country writes it: with two decimals, or with none when they are zeros. Amounts
 * that the company keeps take `formatMoney`.
 */
export function formatPrice(amount: number, currency: string): string {
  const decimals = Number.isInteger(roundToCents(amount)) ? 0 : 2;
  try {
    return amount.toLocaleString(currency === 'COP' ? 'es-CO' : 'es-ES', {
      style: 'currency',
      currency,
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
    });
  } catch {
    // A code that isn't three letters is refused.
    return `${amount.toFixed(decimals).replace('.', ',')} ${currencySymbol(currency)}`;
  }
}
