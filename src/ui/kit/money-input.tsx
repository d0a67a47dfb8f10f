import type { ComponentProps } from 'react';

import { liveFormatMoneyInput, type NumberFormat } from '#/ui/format/money';

import { TextInput } from './text-input';

interface MoneyInputProps extends Omit<ComponentProps<typeof TextInput>, 'inputMode' | 'keyboardType'> {
  value: string;
  onChangeText: (text: string) => void;
  format: NumberFormat;
}

/** A text field for an amount, regrouped while typing. `parseMoneyInput` with the same format reads its text. */
export function MoneyInput({ format, onChangeText, ...props }: MoneyInputProps) {
  return (
    <TextInput
      {...props}
      inputMode="decimal"
      onChangeText={(text) => onChangeText(liveFormatMoneyInput(text, format))}
    />
  );
}
