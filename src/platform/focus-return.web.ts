import { type ReactNode, useEffect, useState } from 'react';

export function FocusReturn({ children }: { children: ReactNode }): ReactNode {
  // While it is drawn first: what takes the focus as it comes hasn't got it yet.
  const [former] = useState(() => withAncestors(document.activeElement));
  useEffect(
    () => () => {
      if (document.activeElement !== document.body) return;
      const [element] = former;
      const place = former.find(({ isConnected }) => isConnected);
      // A deleted row is gone, and what was seen may have moved away: then the list that it was in goes on.
      const target = place === element ? place : place?.querySelector('button, a, [tabindex="0"]');
      if (target instanceof HTMLElement) target.focus({ preventScroll: true });
    },
    [former],
  );
  return children;
}

function withAncestors(element: Element | null): Element[] {
  return element && element !== document.body ? [element, ...withAncestors(element.parentElement)] : [];
}
