import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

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

export function enterPane(pane: RefObject<View | null>): void {
  // The browser counts clicks and taps from one; a key's press has none. What opens by itself has no such event.
  if ((window.event as UIEvent | undefined)?.detail !== 0) return;
  // By then it is drawn.
  setTimeout(() => {
    const element = pane.current as HTMLElement | null;
    if (!element) return;
    const title = element.querySelector('h1, h2')?.textContent ?? '';
    const attributes = { tabindex: '-1', role: 'group', 'aria-label': title };
    Object.entries(attributes).forEach(([name, value]) => element.setAttribute(name, value));
    element.onblur = () => {
      // While people look at another window, it keeps the focus.
      if (document.activeElement === element) return;
      // Else a click between its buttons would give it the focus too, and the keys that scroll would do nothing.
      Object.keys(attributes).forEach((name) => element.removeAttribute(name));
    };
    focusOn(element);
  });
}

function focusOn(element: Element | null | undefined): void {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
}

function withAncestors(element: Element | null): Element[] {
  return element && element !== document.body ? [element, ...withAncestors(element.parentElement)] : [];
}
