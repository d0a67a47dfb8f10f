import type { TextInputChangeEvent } from 'react-native';

import { cursorPlace } from './cursor-place';

/**
 * Shows the changed text at once, with the cursor in its place (`cursorPlace`). React, which would put it at the end,
 * then finds the text in place. `read` is the typed text with other characters in place of some.
 */
export function keepCursor(
  { target }: TextInputChangeEvent,
  text: string,
  kept: (part: string) => string,
  read?: string,
): undefined {
  const input = target as unknown as HTMLInputElement;
  const typed = input.value;
  const cursor = input.selectionEnd ?? typed.length;
  if (cursor === typed.length || text === typed) return;

  const place = cursorPlace(read ?? typed, cursor, text, kept);
  input.value = text;
  input.setSelectionRange(place, place);
}
