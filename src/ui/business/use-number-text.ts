import { useState } from 'react';

import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';

/** The text of a field that holds a number. What was typed stays as long as it stands for that number. */
export function useNumberText(
  value: number | null,
  format: NumberFormat,
): [text: string, onType: (text: string) => void] {
  const [typed, setTyped] = useState<string | null>(null);
  const isCurrent = typed !== null && parseMoneyInput(typed, format) === value;
  const text = isCurrent ? typed : value === null ? '' : formatPlainNumber(value, format);
  return [text, setTyped];
}
