import type { ComponentRef } from 'react';

import type { TextSelection } from '#/modules/conversations';
import type { TextInput } from '#/ui/kit/text-input';

/** An iPhone shows the new text that the field gets, and the selection in it. */
export function typeChange(
  _input: ComponentRef<typeof TextInput> | null,
  _text: string,
  _selection: TextSelection,
): void {}
