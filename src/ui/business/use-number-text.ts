import { useState } from 'react';

import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';

/**
 * The text of a field that holds a number. What was typed stays as long as it stands for that number, in the way in
 * which numbers are written by now.
 */
export function useNumberText(
  value: number | null,
  format: NumberFormat,
): [text: string, onType: (text: string) => void] {
  const [typed, setTyped] = useState<{ text: string; format: NumberFormat } | null>(null);
  const isCurrent = typed?.format === format && parseMoneyInput(typed.text, format) === value;
  const text = isCurrent ? typed.text : value === null ? '' : formatPlainNumber(value, format);
  return [text, (next) => setTyped({ text: next, format })];
}
