import type { ComponentRef } from 'react';

import type { TextSelection } from '#/modules/conversations';
import type { TextInput } from '#/ui/kit/text-input';

/**
 * Android shows the new text that the field gets, but selects before it does, and then moves the selection: it is set
 * again once the text is there.
 */
export function typeChange(
  input: ComponentRef<typeof TextInput> | null,
  _text: string,
  { start, end }: TextSelection,
): void {
  // React has drawn by the first frame, and the text shows with the second.
  requestAnimationFrame(() => requestAnimationFrame(() => input?.setSelection(start, end)));
}
