import type { Commission } from '#/modules/cash';
import { formatPlainNumber, type NumberFormat } from '#/ui/format/money';

/** Writes an artist's commission: «15 %», or an amount. */
export function commissionText(money: (amount: number) => string, numberFormat: NumberFormat) {
  return (type: Commission['type'], value: number) =>
    type === 'percentage' ? `${formatPlainNumber(value, numberFormat)} %` : money(value);
}
