import { formatMoney } from '#/ui/format/money';

import { useCompanySettings } from './use-company-settings';

/** Writes amounts as the company does. */
export function useMoney(companyId: string) {
  const { currency, numberFormat } = useCompanySettings(companyId);
  return { money: (amount: number) => formatMoney(amount, currency, numberFormat), currency, numberFormat };
}
