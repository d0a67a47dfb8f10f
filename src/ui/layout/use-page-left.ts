import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

/** For what the root draws in front of the pages: tells once the page that it opened on was left. */
export function usePageLeft(onLeft: () => void): void {
  const latest = useEffectEvent(onLeft);
  const path = usePathname();
  const [opener] = useState(path);
  useEffect(() => {
    if (path !== opener) latest();
  }, [path, opener]);
}
