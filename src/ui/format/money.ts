/** How a company writes amounts: "dot_thousands" is 1.234,50 and "comma_thousands" is 1,234.50. */
export type NumberFormat = 'dot_thousands' | 'comma_thousands';

export const DEFAULT_NUMBER_FORMAT: NumberFormat = 'dot_thousands';

const CURRENCIES = new Map([
  ['COP', { symbol: '$', isBefore: true }],
  ['EUR', { symbol: '€', isBefore: false }],
  ['USD', { symbol: 'US$', isBefore: true }],
]);

const NO_BREAK_SPACE = '\u00a0';

export function currencySymbol(currency: string): string {
  return CURRENCIES.get(currency)?.symbol ?? currency;
}

/** The number with its two decimals, or with none when they are zeros. */
export function formatPlainNumber(value: number, format: NumberFormat = DEFAULT_NUMBER_FORMAT): string {
  const { group, decimal } = marksOf(format);
  const [integer = '', decimals = '00'] = roundToCents(Math.abs(value)).split('.');
  const sign = value < 0 ? '-' : '';
  return sign + groupThousands(integer, group) + (decimals === '00' ? '' : decimal + decimals);
}

export function formatMoney(
  amount: number,
  currency: string,
  format: NumberFormat = DEFAULT_NUMBER_FORMAT,
): string {
  const sign = amount < 0 ? '-' : '';
  const number = formatPlainNumber(Math.abs(amount), format);
  const symbol = currencySymbol(currency);
  const parts = CURRENCIES.get(currency)?.isBefore ? [symbol, number] : [number, symbol];
  return sign + parts.join(NO_BREAK_SPACE);
}

/** An amount that comes in or goes out, with a plus or a minus. `money` writes it as the company does. */
export function signedMoney(amount: number, money: (amount: number) => string, plainZero = false): string {
  return (amount > 0 || (amount === 0 && !plainZero) ? '+' : '') + money(amount);
}

/** Beyond it, sums are no longer exact to the cent. */
const MAX_AMOUNT = Number.MAX_SAFE_INTEGER / 100;

/** The amount that a typed text holds, or null when it holds none. */
export function parseMoneyInput(text: string, format: NumberFormat = DEFAULT_NUMBER_FORMAT): number | null {
  const { group, decimal } = marksOf(format);
  const plain = text
    .replaceAll(group, '')
    .replace(/[^\d.,-]/g, '')
    .replace(decimal, '.');
  const amount = /^-?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : NaN;
  return Math.abs(amount) <= MAX_AMOUNT ? amount : null;
}

/** What a money field shows after each key press: regrouped, with at most two decimals. */
export function liveFormatMoneyInput(text: string, format: NumberFormat = DEFAULT_NUMBER_FORMAT): string {
  const { group, decimal } = marksOf(format);
  const [integer = '', ...rest] = text
    .replaceAll(group, '')
    .replace(/[^\d.,]/g, '')
    .split(decimal);
  const decimals = rest.length > 0 ? decimal + rest.join('').slice(0, 2) : '';
  const digits = integer.replace(/^0+(?=\d)/, '') || (decimals && '0');
  const result = groupThousands(digits, group) + decimals;
  return result && text.trim().startsWith('-') ? `-${result}` : result;
}

export function marksOf(format: NumberFormat) {
  return format === 'comma_thousands' ? { group: ',', decimal: '.' } : { group: '.', decimal: ',' };
}

function groupThousands(digits: string, group: string): string {
  return digits.replace(/\B(?=(\d{3})+$)/g, group);
}

/**
 * Rounds the stored value itself, which `toFixed` does: × 100 first would turn 1.115 into 1.12. Whole numbers take
 * the other way because `toFixed` writes the very large ones as 1e+21.
 */
function roundToCents(value: number): string {
  return Number.isInteger(value) ? BigInt(value).toString() : value.toFixed(2);
}
