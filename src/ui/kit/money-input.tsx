import { type ComponentProps, useState } from 'react';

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
  const { group, decimal } = marksOf(format);
  // Some keypads have only the other mark. Before three digits, it stands between thousands after all.
  const [hasOtherMark, setHasOtherMark] = useState(false);
  const isOtherMark = (text: string) => text === props.value + group && !text.includes(decimal);
  const regroup = (text: string) => {
    if (isOtherMark(text)) return liveFormatMoneyInput(props.value + decimal, format);
    const isBetweenThousands = hasOtherMark && text.split(decimal)[1]?.length === 3;
    return liveFormatMoneyInput(isBetweenThousands ? text.replace(decimal, '') : text, format);
  };
  return (
    <TextInput
      {...props}
      inputMode="decimal"
      onChange={(event) =>
        keepCursor(event, regroup(event.nativeEvent.text), (part) => part.replaceAll(group, ''))
      }
      onChangeText={(text) => {
        const next = regroup(text);
        setHasOtherMark(isOtherMark(text) || (hasOtherMark && next.includes(decimal)));
        onChangeText(next);
      }}
    />
  );
}
