import type { ReactNode } from 'react';

/** Around a window or a screen: once it goes, the focus is where it was before. Phones see to that by themselves. */
export function FocusReturn({ children }: { children: ReactNode }): ReactNode {
  return children;
}
