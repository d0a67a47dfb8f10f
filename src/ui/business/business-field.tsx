import type { ComponentProps } from 'react';

import type { NumberFormat } from '#/ui/format/money';
import { MoneyInput } from '#/ui/kit/money-input';
import { TextInput } from '#/ui/kit/text-input';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useIsOnCard } from './card-surface';
import { LabelledField } from './labelled-field';

interface BusinessFieldProps extends Omit<ComponentProps<typeof TextInput>, 'onChange'> {
  label?: string;
  value: string;
  onChangeText: (text: string) => void;
  hint?: string;
  error?: string | null;
  /** Takes an amount, written in this way. */
  format?: NumberFormat;
}

/** A text field of the company's forms. */
export function BusinessField({ label, hint, error, format, style, ...props }: BusinessFieldProps) {
  const styles = useStyles();
  const colors = useColors();
  const isOnCard = useIsOnCard();
  const input = {
    placeholderTextColor: colors.textMuted,
    'aria-label': label ?? props.placeholder,
    ...props,
    style: [
      styles.input,
      isOnCard && styles.onCard,
      props.multiline && styles.multiline,
      error ? styles.invalid : null,
      style,
    ],
  };
  return (
    <LabelledField label={label} hint={hint} error={error}>
      {format ? <MoneyInput {...input} format={format} /> : <TextInput {...input} />}
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  input: {
    minHeight: 50,
    paddingHorizontal: 14,
    paddingVertical: spacing.md,
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.border,
    // Phone browsers zoom in on smaller ones.
    fontSize: 16,
    color: colors.text,
    backgroundColor: colors.surfaceMuted,
  },
  onCard: { backgroundColor: colors.bg },
  multiline: { minHeight: 80, textAlignVertical: 'top' },
  invalid: { borderColor: colors.danger },
}));
