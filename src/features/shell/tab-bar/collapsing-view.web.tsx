import { View } from 'react-native';

import { mayMove } from '#/platform/may-move.web';
import { useTabBarCollapseStore } from '#/ui/layout/collapse-on-scroll';

import { COLLAPSE_MS, EXPAND_MS } from './bar-sizes';
import type { CollapsingViewProps as PhoneProps } from './collapsing-view';

export type Collapse = boolean;

export function useCollapse(): Collapse {
  return useTabBarCollapseStore((state) => state.collapsed);
}

interface CollapsingViewProps extends Omit<PhoneProps, 'collapse'> {
  collapse: Collapse;
}

/** A browser moves it by itself. What phones move it with would hold up every start of the app. */
export function CollapsingView({ collapse, styleAt, style, ...props }: CollapsingViewProps) {
  const transition = collapse ? collapsing : expanding;
  return <View {...props} style={[style, styleAt(collapse ? 1 : 0), transition]} />;
}

/** Of the time: the way is fast at first. */
const HALF_WAY = 1 - 0.5 ** (1 / 3);

/** What fades does so on the expanded half of the way. */
function transitionOf(duration: number, fade: number, fadeDelay: number) {
  return {
    transitionProperty: 'all, opacity',
    transitionDuration: `${duration}ms, ${fade}ms`,
    transitionDelay: `0ms, ${fadeDelay}ms`,
    transitionTimingFunction: 'cubic-bezier(0.333, 1, 0.667, 1)',
  };
}

const collapsing = mayMove && transitionOf(COLLAPSE_MS, COLLAPSE_MS * HALF_WAY, 0);
const expanding = mayMove && transitionOf(EXPAND_MS, EXPAND_MS * (1 - HALF_WAY), EXPAND_MS * HALF_WAY);
