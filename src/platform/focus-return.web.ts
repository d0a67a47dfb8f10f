import { type ReactNode, useEffect, useState } from 'react';

let latest: Element | null = null;

// A button that is off while it works loses the focus.
const whenEnabled = new MutationObserver(() => {
  if (document.activeElement === document.body) focusOn(latest);
});
document.addEventListener('focusin', ({ target }) => {
  latest = target as Element;
  whenEnabled.disconnect();
  whenEnabled.observe(latest, { attributeFilter: ['disabled'] });
});

export function FocusReturn({ children }: { children: ReactNode }): ReactNode {
  // While it is drawn first: what takes the focus as it comes hasn't got it yet.
  const [former] = useState(() =>
    withAncestors(latest?.matches(':disabled') ? latest : document.activeElement),
  );
  useEffect(
    () => () => {
      if (document.activeElement !== document.body) return;
      const [element] = former;
      const place = former.find(({ isConnected }) => isConnected);
      // A deleted row is gone, and what was seen may have moved away: then the list that it was in goes on.
      const target = place === element ? place : place?.querySelector('button, a, [tabindex="0"]');
      focusOn(target);
    },
    [former],
  );
  return children;
}

function focusOn(element: Element | null | undefined): void {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
}

function withAncestors(element: Element | null): Element[] {
  return element && element !== document.body ? [element, ...withAncestors(element.parentElement)] : [];
}
