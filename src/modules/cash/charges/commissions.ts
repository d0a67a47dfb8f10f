import { roundToCents } from '#/core/round-to-cents';

import type { ChargeRow, Commission } from './charge-rows';

type Charged = Pick<ChargeRow, 'chargedAmount' | 'commissionType' | 'commissionValue'>;

export function commissionAmount({ chargedAmount, commissionType, commissionValue }: Charged): number {
  return commissionType === 'fixed' ? commissionValue : roundToCents((chargedAmount * commissionValue) / 100);
}

export function commissionExceedsCharge(row: Charged): boolean {
  return commissionAmount(row) > row.chargedAmount;
}

export function commissionChanged({ commissionType, commissionValue, usualCommission }: ChargeRow): boolean {
  return (
    usualCommission !== null &&
    (usualCommission.type !== commissionType || usualCommission.value !== commissionValue)
  );
}

/** Tells the ledger of a commission that isn't the usual one. `template` has a place for {current} and {usual}. */
export function commissionNote(
  row: ChargeRow,
  formatCommission: (type: Commission['type'], value: number) => string,
  template: string,
): string | null {
  const { usualCommission: usual, commissionType, commissionValue } = row;
  if (!usual || !commissionChanged(row)) return null;
  // Functions, since an amount may hold a $ that means something else in a replacement.
  return template
    .replace('{current}', () => formatCommission(commissionType, commissionValue))
    .replace('{usual}', () => formatCommission(usual.type, usual.value));
}
