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
  const { value } = props;
  const { group, decimal } = marksOf(format);
  // The text whose decimal mark was typed as the other one: with a third digit, it stands between thousands after all.
  const [unsure, setUnsure] = useState<string | null>(null);
  const read = (text: string) =>
    unsure === value && text.startsWith(value) && text.split(decimal)[1]?.length === 3
      ? text.replace(decimal, group)
      : withOwnMarks(text, value, format);
  return (
    <TextInput
      {...props}
      inputMode="decimal"
      onChange={(event) => {
        const text = read(event.nativeEvent.text);
        keepCursor(event, liveFormatMoneyInput(text, format), (part) => part.replaceAll(group, ''), text);
      }}
      onChangeText={(text) => {
        const next = liveFormatMoneyInput(read(text), format);
        const isUnsure = unsure === value || !text.includes(decimal);
        setUnsure(isUnsure && next.includes(decimal) ? next : null);
        onChangeText(next);
      }}
    />
  );
}

/**
 * Some keypads have only the other mark, and what is pasted may be written the other way: the last mark that comes new
 * stands before the decimals, unless three digits follow it.
 */
function withOwnMarks(text: string, former: string, format: NumberFormat): string {
  const { group, decimal } = marksOf(format);
  const last = Math.max(text.lastIndexOf(group), text.lastIndexOf(decimal));
  const [integer, decimals] = former.split(decimal);
  const keepsDecimals = decimals !== undefined && text.startsWith(integer + decimal);
  if (keepsDecimals || former.startsWith(text.slice(0, last + 1))) return text;
  const after = text.slice(last + 1);
  const mark = after.replace(/\D/g, '').length === 3 ? group : decimal;
  return text.slice(0, last).replaceAll(decimal, group) + mark + after;
}
