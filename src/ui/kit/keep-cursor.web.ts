import type { TextInputChangeEvent } from 'react-native';

/**
 * Shows the regrouped text at once, with the cursor behind the same characters as before. React, which would put it
 * at the end, then finds the text in place.
 */
export function keepCursor({ target }: TextInputChangeEvent, text: string, groupMark: string): void {
  const input = target as unknown as HTMLInputElement;
  const typed = input.value;
  const cursor = input.selectionEnd ?? typed.length;
  if (cursor === typed.length) return;

  let left = typed.slice(0, cursor).replaceAll(groupMark, '').length;
  let position = 0;
  for (; left > 0 && position < text.length; position++) if (text[position] !== groupMark) left--;
  input.value = text;
  input.setSelectionRange(position, position);
}
