import type { ComponentPropsWithRef } from 'react';
import { Keyboard, TextInput as PlatformTextInput } from 'react-native';

import { followFontSize } from './follow-font-size';
import { useIsClosed } from './form-area';
import { MAX_FONT_SCALE } from './text';

export function TextInput(props: ComponentPropsWithRef<typeof PlatformTextInput>) {
  const isClosed = useIsClosed();
  return (
    <PlatformTextInput
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      // They all grow with their text. An iPhone leaves those that scroll by themselves behind its keyboard.
      scrollEnabled={false}
      {...props}
      style={followFontSize(props.style, MAX_FONT_SCALE)}
      {...(isClosed && { onChange: undefined, onChangeText: undefined })}
      // A phone's keyboard would go, and the focus with it.
      {...(isClosed && !Keyboard.isVisible() && { editable: false })}
    />
  );
}
