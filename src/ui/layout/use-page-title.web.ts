import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { useIsPane } from './pane';

const appName = document.title;

export function usePageTitle(title: string): void {
  const isFocused = useIsFocused();
  const isPane = useIsPane();
  useEffect(() => {
    if (isFocused && !isPane) document.title = title ? `${title} · ${appName}` : appName;
  }, [title, isFocused, isPane]);
}
