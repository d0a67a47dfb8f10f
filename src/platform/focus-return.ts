import type { ReactNode, RefObject } from 'react';
import type { View } from 'react-native';

/** Around a window or a screen: once it goes, the focus is where it was before. Phones see to that by themselves. */
export function FocusReturn({ children }: { children: ReactNode }): ReactNode {
  return children;
}

/** Called when something opens in a pane beside its list: whoever pressed a key for it goes on there. */
export function enterPane(_pane: RefObject<View | null>): void {}
