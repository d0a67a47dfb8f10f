import type { ComponentProps } from 'react';

import { TextField } from './text-field';

export const CODE_LENGTH = 6;

interface CodeFieldProps extends Omit<ComponentProps<typeof TextField>, 'onChangeText' | 'maxLength'> {
  onChangeText: (code: string) => void;
}

/** Takes the digits of a code that was sent, however they are grouped where they are copied from. */
export function CodeField({ onChangeText, ...props }: CodeFieldProps) {
  return (
    <TextField
      inputMode="numeric"
      autoComplete="one-time-code"
      {...props}
      onChangeText={(text) => onChangeText(text.replace(/\D/g, '').slice(0, CODE_LENGTH))}
    />
  );
}
