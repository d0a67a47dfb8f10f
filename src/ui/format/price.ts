import { currencySymbol } from './money';

/** A catalogue price, as its currency's country writes it. Amounts that the company keeps take `formatMoney`. */
export function formatPrice(amount: number, currency: string): string {
  try {
    return amount.toLocaleString(currency === 'COP' ? 'es-CO' : 'es-ES', {
      style: 'currency',
      currency,
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    });
  } catch {
    // A code that isn't three letters is refused.
    const number = Number.isInteger(amount) ? String(amount) : amount.toFixed(2).replace('.', ',');
    return `${number} ${currencySymbol(currency)}`;
  }
}
