import type { ComponentRef } from 'react';

import type { TextInput } from '#/ui/kit/text-input';

/** Phones show the new text that the field gets. */
export function typeChange(_input: ComponentRef<typeof TextInput> | null, _text: string): void {}
