import { createContext, use } from 'react';

import type { CompanySettings } from '#/modules/finance';
import { formatMoney } from '#/ui/format/money';

export const FormSettings = createContext<CompanySettings | null>(null);

/** How a form writes and reads amounts. It stands in a `MoneyForm`, which keeps that the same until it closes. */
export function useFormMoney() {
  const settings = use(FormSettings);
  if (!settings) throw new Error('A form in which amounts are typed has to stand in a MoneyForm.');
  const { currency, numberFormat } = settings;
  return { money: (amount: number) => formatMoney(amount, currency, numberFormat), currency, numberFormat };
}
