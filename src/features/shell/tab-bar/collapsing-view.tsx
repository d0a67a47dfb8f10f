import { useEffect } from 'react';
import type { ViewProps, ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useTabBarCollapseStore } from '#/ui/layout/collapse-on-scroll';

import { COLLAPSE_MS, EXPAND_MS } from './bar-sizes';

/** 0 while the bar is expanded, 1 while it is collapsed, and what lies between on the way. */
export type Collapse = SharedValue<number>;

export function useCollapse(): Collapse {
  const isCollapsed = useTabBarCollapseStore((state) => state.collapsed);
  const progress = useSharedValue(0);
  useEffect(() => {
    const duration = isCollapsed ? COLLAPSE_MS : EXPAND_MS;
    progress.set(withTiming(isCollapsed ? 1 : 0, { duration, easing }));
  }, [isCollapsed, progress]);
  return progress;
}

function easing(time: number) {
  'worklet';
  return 1 - (1 - time) ** 3;
}

export interface CollapsingViewProps extends ViewProps {
  collapse: Collapse;
  /** A worklet: the part of the style that goes along with the bar's collapse, from 0 to 1. */
  styleAt: (progress: number) => ViewStyle;
}

export function CollapsingView({ collapse, styleAt, style, ...props }: CollapsingViewProps) {
  const moving = useAnimatedStyle(() => styleAt(collapse.get()));
  return <Animated.View {...props} style={[style, moving]} />;
}
