import type { ComponentProps } from 'react';

import { liveFormatMoneyInput, marksOf, type NumberFormat } from '#/ui/format/money';

import { keepCursor } from './keep-cursor';
import { TextInput } from './text-input';

interface MoneyInputProps extends Omit<
  ComponentProps<typeof TextInput>,
  'inputMode' | 'keyboardType' | 'onChange'
> {
  value: string;
  onChangeText: (text: string) => void;
  format: NumberFormat;
}

/** A text field for an amount, regrouped while typing. `parseMoneyInput` with the same format reads its text. */
export function MoneyInput({ format, onChangeText, ...props }: MoneyInputProps) {
  const regroup = (text: string) => liveFormatMoneyInput(text, format);
  return (
    <TextInput
      {...props}
      inputMode="decimal"
      onChange={(event) =>
        keepCursor(event, regroup(event.nativeEvent.text), (part) =>
          part.replaceAll(marksOf(format).group, ''),
        )
      }
      onChangeText={(text) => onChangeText(regroup(text))}
    />
  );
}
