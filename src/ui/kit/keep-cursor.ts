import type { TextInputChangeEvent } from 'react-native';

/** Phones leave the cursor in its place by themselves. */
export function keepCursor(
  _event: TextInputChangeEvent,
  _text: string,
  _kept: (part: string) => string,
  _read?: string,
): void {}
