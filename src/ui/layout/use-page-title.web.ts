import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useIsPane } from './pane';

const appName = document.title;

export function usePageTitle(title: string): void {
  const isFocused = useIsFocused();
  const isPane = useIsPane();
  const lastFocus = useRef<Element | null>(null);
  useEffect(() => {
    if (!isFocused || isPane) return;
    const element = lastFocus.current;
    if (element instanceof HTMLElement && document.activeElement === document.body)
      element.focus({ preventScroll: true });
    return () => {
      lastFocus.current = document.activeElement;
    };
  }, [isFocused, isPane]);
  useEffect(() => {
    if (isFocused && !isPane) document.title = title ? `${title} · ${appName}` : appName;
  }, [title, isFocused, isPane]);
}
