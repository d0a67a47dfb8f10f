import { roundToCents } from '#/core/round-to-cents';

import { currencySymbol } from './money';

const formats = new Map<string, Intl.NumberFormat>();

/**
 * A catalogue price, as its currency's country writes it: with two decimals, or with none when they are zeros. Amounts
 * that the company keeps take `formatMoney`.
 */
export function formatPrice(amount: number, currency: string): string {
  // Rounded here: iPhones round an exact half to the even cent.
  const rounded = roundToCents(amount);
  const decimals = Number.isInteger(rounded) ? 0 : 2;
  const key = `${currency}${decimals}`;
  try {
    // Made once: that takes much longer than using it.
    const format =
      formats.get(key) ??
      new Intl.NumberFormat(currency === 'COP' ? 'es-CO' : 'es-ES', {
        style: 'currency',
        currency,
        minimumFractionDigits: decimals,
        maximumFractionDigits: decimals,
      });
    formats.set(key, format);
    return format.format(rounded);
  } catch {
    // A code that isn't three letters is refused.
    return `${amount.toFixed(decimals).replace('.', ',')} ${currencySymbol(currency)}`;
  }
}
