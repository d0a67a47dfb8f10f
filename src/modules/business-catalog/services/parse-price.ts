/**
 * Reads a price in which a dot or a comma may stand before the decimals and between the thousands: the last one of
 * them decides, and three digits after it are thousands.
 */
export function parsePrice(text: string): number | null {
  const typed = text.replace(/[^0-9.,]/g, '');
  if (typed === '') return null;
  const mark = Math.max(typed.lastIndexOf('.'), typed.lastIndexOf(','));
  const decimals = mark < 0 ? '' : typed.slice(mark + 1);
  const hasDecimals = decimals.length > 0 && decimals.length !== 3;
  const whole = (hasDecimals ? typed.slice(0, mark) : typed).replace(/[.,]/g, '');
  const price = Number(hasDecimals ? `${whole}.${decimals}` : whole);
  return Number.isFinite(price) ? price : null;
}
