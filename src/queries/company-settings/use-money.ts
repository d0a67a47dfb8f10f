import { formatMoney } from '#/ui/format/money';

import { useCompanySettings } from './use-company-settings';

/** Writes amounts as the company does, by what is known now. Forms in which they are typed take `useFormMoney`. */
export function useMoney(companyId: string) {
  const { currency, numberFormat } = useCompanySettings(companyId);
  return { money: (amount: number) => formatMoney(amount, currency, numberFormat) };
}
