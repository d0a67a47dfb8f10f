import type { TextInputChangeEvent } from 'react-native';

/**
 * Shows the changed text at once, with the cursor behind the same characters as before. React, which would put it at
 * the end, then finds the text in place. `kept` gives those characters of a part of the text that no change concerns.
 * `read` is the typed text with other characters in place of some.
 */
export function keepCursor(
  { target }: TextInputChangeEvent,
  text: string,
  kept: (part: string) => string,
  read?: string,
): void {
  const input = target as unknown as HTMLInputElement;
  const typed = input.value;
  const cursor = input.selectionEnd ?? typed.length;
  if (cursor === typed.length || text === typed) return;

  const before = kept((read ?? typed).slice(0, cursor)).length;
  let position = 0;
  while (position < text.length && kept(text.slice(0, position)).length < before) position++;
  input.value = text;
  input.setSelectionRange(position, position);
}
