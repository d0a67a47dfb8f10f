import { TextInput } from '#/ui/kit/text-input';

import type { StyledInputProps } from './styled-input';

export function StyledInput({ spans, ...props }: StyledInputProps) {
  return <TextInput {...props} value={spans.map(({ text }) => text).join('')} multiline />;
}
