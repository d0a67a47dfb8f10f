import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';

import { liveFormatMoneyInput, marksOf, type NumberFormat } from '#/ui/format/money';

import { keepCursor } from './keep-cursor';
import { sharedEnds } from './shared-ends';
import { TextInput } from './text-input';

interface MoneyInputProps extends Omit<
  ComponentProps<typeof TextInput>,
  'inputMode' | 'keyboardType' | 'onChange' | 'selection'
> {
  value: string;
  onChangeText: (text: string) => void;
  format: NumberFormat;
}

/** A text that the field held, and what it stood for. */
interface Reading {
  text: string;
  /** The same with the format's own marks. */
  own: string;
  /** Its decimal mark was typed as the other one: with a third digit, it stands between thousands after all. */
  isUnsure: boolean;
}

const NOTHING: Reading = { text: '', own: '', isUnsure: false };

/** Longer than a phone's field takes to show a text, and shorter than people take to paste one. */
const SHOWN_AFTER_MS = 500;

/** A text field for an amount, regrouped while typing. `parseMoneyInput` with the same format reads its text. */
export function MoneyInput({ format, onChangeText, ...props }: MoneyInputProps) {
  const { value } = props;
  const { group } = marksOf(format);
  const last = useRef<Reading[]>([]);
  useLayoutEffect(() => {
    // Somebody else has put another text here.
    const [former] = last.current;
    if (value !== former?.text) last.current = readingsOf({ ...NOTHING, text: value, own: value }, former);
  }, [value]);

  const [selection, setSelection] = useState<ReturnType<typeof keepCursor>>();
  useLayoutEffect(() => {
    // Held any longer, it would keep people from moving the cursor.
    if (selection) queueMicrotask(() => setSelection(undefined));
  }, [selection]);
  return (
    <TextInput
      {...props}
      inputMode="decimal"
      selection={selection}
      onChange={(event) => {
        const { own } = readChange(event.nativeEvent.text, last.current, format);
        const shown = liveFormatMoneyInput(own, format);
        setSelection(keepCursor(event, shown, (part) => part.replaceAll(group, ''), own));
      }}
      onChangeText={(text) => {
        const typed = readChange(text, last.current, format);
        const shown = liveFormatMoneyInput(typed.own, format);
        last.current = readingsOf({ ...typed, text: shown, own: shown }, typed);
        onChangeText(shown);
      }}
    />
  );
}

/** The text to show, and for a moment the one before it: on a phone, the next key may come before the field shows it. */
function readingsOf(shown: Reading, before: Reading = NOTHING): Reading[] {
  const readings = [shown, before];
  // Counts from when the text is drawn: a slow phone may take as long for a large form.
  setTimeout(() => setTimeout(() => readings.pop(), SHOWN_AFTER_MS));
  return readings;
}

/**
 * Reads a change of one of the `formers`: the marks that it leaves keep their meaning. Some keypads have only the other
 * mark, and what is pasted may be written the other way: the last mark that comes new stands before the decimals,
 * unless three digits follow it.
 */
function readChange(text: string, formers: readonly Reading[], format: NumberFormat): Reading {
  const { group, decimal } = marksOf(format);
  let change = { former: NOTHING, start: 0, end: 0 };
  for (const former of formers) {
    const { start, end } = sharedEnds(former.text, text);
    if (former.text !== text && start + end > change.start + change.end) change = { former, start, end };
  }
  const { former, start, end } = change;
  const before = former.own.slice(0, start);
  const typed = text.slice(start, text.length - end);
  const after = former.own.slice(former.own.length - end);

  if (before.includes(decimal)) {
    const own = before + typed + after;
    const hasThird = own.split(decimal)[1]?.replace(/\D/g, '').length === 3;
    const isGroup = former.isUnsure && text.startsWith(former.text) && hasThird;
    return isGroup ? { text, own: own.replace(decimal, group), isUnsure: false } : { ...former, text, own };
  }
  const last = /[.,]/.test(after) ? -1 : Math.max(typed.lastIndexOf(group), typed.lastIndexOf(decimal));
  const decimals = typed.slice(last + 1) + after;
  if (last < 0 || decimals.replace(/\D/g, '').length === 3) {
    return { ...former, text, own: before + typed.replaceAll(decimal, group) + after };
  }
  const integer = before + typed.slice(0, last).replaceAll(decimal, group);
  return { text, own: integer + decimal + decimals, isUnsure: !text.includes(decimal) };
}
