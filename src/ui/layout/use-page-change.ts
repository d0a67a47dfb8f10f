import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/** For what the root draws in front of the pages, which doesn't go with them by itself. */
export function usePageChange(onChange: () => void): void {
  const latest = useEffectEvent(onChange);
  const path = usePathname();
  const shown = useRef(path);
  useEffect(() => {
    if (path === shown.current) return;
    shown.current = path;
    latest();
  }, [path]);
}
