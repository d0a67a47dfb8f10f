import type { ComponentPropsWithRef } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';

import { MAX_FONT_SCALE } from './text';

export function TextInput(props: ComponentPropsWithRef<typeof PlatformTextInput>) {
  return <PlatformTextInput maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} />;
}
