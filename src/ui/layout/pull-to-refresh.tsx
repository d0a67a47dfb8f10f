import { useRef, useState } from 'react';
import type { RefreshControlProps } from 'react-native';

import { RefreshControl } from './refresh-control';

export const PULL_TO_REFRESH_MAX_MS = 12_000;

interface PullToRefreshProps extends Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> {
  onRefresh: () => unknown;
}

/**
 * The `refreshControl` of a scroll view or list. One refresh runs at a time. Its failure is the screen's to
 * show, from the state of its data.
 */
export function PullToRefresh({ onRefresh, tintColor, ...rest }: PullToRefreshProps) {
  const [refreshing, setRefreshing] = useState(false);
  const running = useRef(false);

  const refresh = async () => {
    if (running.current) return;
    running.current = true;
    setRefreshing(true);
    const timer = setTimeout(() => setRefreshing(false), PULL_TO_REFRESH_MAX_MS);
    try {
      await onRefresh();
    } catch {
      // Shown by the screen.
    }
    running.current = false;
    clearTimeout(timer);
    setRefreshing(false);
  };

  return (
    <RefreshControl
      tintColor={tintColor}
      // Android's name for the same.
      colors={tintColor ? [tintColor] : undefined}
      {...rest}
      refreshing={refreshing}
      onRefresh={refresh}
    />
  );
}
