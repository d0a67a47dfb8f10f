import type { ComponentRef } from 'react';

import type { TextInput } from '#/ui/kit/text-input';

/** Changes the text of the focused input as typing does, so that people can undo it: only where it differs. */
export function typeChange(input: ComponentRef<typeof TextInput> | null, text: string): void {
  const field = input as unknown as HTMLTextAreaElement;
  const { value } = field;
  if (value === text) return;
  const shorter = Math.min(value.length, text.length);
  let start = 0;
  while (start < shorter && value[start] === text[start]) start++;
  let end = 0;
  while (end < shorter - start && value.at(-1 - end) === text.at(-1 - end)) end++;
  field.setSelectionRange(start, value.length - end);
  const typed = text.slice(start, text.length - end);
  document.execCommand(typed ? 'insertText' : 'delete', false, typed);
}
