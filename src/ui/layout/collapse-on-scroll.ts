import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { create } from 'zustand';

import { NEW_TRACKER, scrollIntent } from './scroll-intent';

interface TabBarCollapse {
  collapsed: boolean;
  setCollapsed: (collapsed: boolean) => void;
}

export const useTabBarCollapseStore = create<TabBarCollapse>((set) => ({
  collapsed: false,
  setCollapsed: (collapsed) => set((state) => (state.collapsed === collapsed ? state : { collapsed })),
}));

export function expandTabBar(): void {
  useTabBarCollapseStore.getState().setCollapsed(false);
}

/** Spread onto a screen's vertical scroll view or list, it makes room by collapsing the tab bar. */
export function useCollapseOnScroll() {
  const [onScroll] = useState(createScrollHandler);
  return { onScroll, scrollEventThrottle: 16 };
}

function createScrollHandler() {
  let tracker = NEW_TRACKER;
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement: viewport } = nativeEvent;
    const maxOffset = Math.max(0, contentSize.height - viewport.height);
    const intent = scrollIntent(tracker, contentOffset.y, maxOffset, viewport.height);
    tracker = intent.tracker;
    if (intent.collapsed !== null) useTabBarCollapseStore.getState().setCollapsed(intent.collapsed);
  };
}
