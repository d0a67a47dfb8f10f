import type { ComponentRef } from 'react';

import { sharedEnds } from '#/ui/kit/shared-ends';
import type { TextInput } from '#/ui/kit/text-input';

/** Changes the text of the focused input as typing does, so that people can undo it: only where it differs. */
export function typeChange(input: ComponentRef<typeof TextInput> | null, text: string): void {
  const field = input as unknown as HTMLTextAreaElement;
  const { value } = field;
  if (value === text) return;
  const { start, end } = sharedEnds(value, text);
  field.setSelectionRange(start, value.length - end);
  const typed = text.slice(start, text.length - end);
  document.execCommand(typed ? 'insertText' : 'delete', false, typed);
}
