import { type ComponentProps, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

import { TextField } from './text-field';

export const CODE_LENGTH = 6;

interface CodeFieldProps extends Omit<ComponentProps<typeof TextField>, 'onChangeText' | 'maxLength'> {
  onChangeText: (code: string) => void;
}

/** Takes the digits of a code that was sent, however they are grouped where they are copied from. */
export function CodeField({ onChangeText, ...props }: CodeFieldProps) {
  const { error } = props;
  const field = useRef<TextInput>(null);
  useEffect(() => {
    // Whoever pressed the button goes on with another code.
    if (error) field.current?.focus();
  }, [error]);
  return (
    <TextField
      ref={field}
      blurOnSubmit={false}
      inputMode="numeric"
      autoComplete="one-time-code"
      {...props}
      onChangeText={(text) => onChangeText(text.replace(/\D/g, '').slice(0, CODE_LENGTH))}
    />
  );
}
