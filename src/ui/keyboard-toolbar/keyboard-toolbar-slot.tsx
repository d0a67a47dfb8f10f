import { createContext } from 'react';
import { Keyboard } from 'react-native';

import { FormatBar } from './format-bar';
import { useKeyboardToolbar } from './use-keyboard-toolbar';

/** True inside a frame that draws the slot: a focused message field then leaves its bar to the frame. */
export const KeyboardToolbarSlotContext = createContext(false);

export function KeyboardToolbarSlot() {
  const bar = useKeyboardToolbar((toolbar) => toolbar.bar);
  if (!bar) return null;
  const { formats, onMarker, onBullet, onVariable } = bar;
  return (
    <FormatBar
      formats={formats}
      onMarker={onMarker}
      onBullet={onBullet}
      onVariable={onVariable}
      onDone={() => Keyboard.dismiss()}
      testID="keyboard-toolbar"
    />
  );
}
