import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Long enough for the keyboard to begin to go. */
const HEAD_START_MS = 100;

/**
 * Whether an iPhone's window can show by now. The keyboard of the page behind has to go first: a field in the window
 * that took it over might lie beneath it, since the system needn't tell of a keyboard that is there already.
 */
export function useAfterKeyboard(visible: boolean): boolean {
  const [wasVisible, setWasVisible] = useState(false);
  const [wasHeld, setHeld] = useState(false);
  const isHeld = visible === wasVisible ? wasHeld : visible && Keyboard.isVisible();
  if (visible !== wasVisible) setWasVisible(visible);
  if (isHeld !== wasHeld) setHeld(isHeld);
  useLayoutEffect(() => {
    if (!isHeld) return;
    Keyboard.dismiss();
    const timer = setTimeout(() => setHeld(false), HEAD_START_MS);
    return () => clearTimeout(timer);
  }, [isHeld]);
  return visible && !isHeld;
}
