import type { Language } from '#/core/texts/language';
import type { Commission } from '#/modules/cash';
import { formatPlainNumber, type NumberFormat } from '#/ui/format/money';
import { formatPercent } from '#/ui/format/percent-text';

/** Writes an artist's commission: «15 %», or an amount. */
export function commissionText(
  money: (amount: number) => string,
  numberFormat: NumberFormat,
  language: Language,
) {
  return (type: Commission['type'], value: number) =>
    type === 'percentage' ? formatPercent(formatPlainNumber(value, numberFormat), language) : money(value);
}
