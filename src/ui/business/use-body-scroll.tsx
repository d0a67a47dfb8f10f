import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { keyboardScrollProps } from '#/platform/keyboard';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useWindowClass } from '#/ui/layout/window-class';
import { useColors } from '#/ui/theme/use-colors';

interface BodyScroll {
  onRefresh?: () => unknown;
  /** Something stands below and leaves room for the tab bar. */
  hasFooter?: boolean;
}

/** Spread onto what scrolls in a `ClientsScreen`, such as a list of its own that fills it. */
export function useBodyScroll({ onRefresh, hasFooter = false }: BodyScroll = {}) {
  const insets = useSafeAreaInsets();
  const { textMuted } = useColors();
  const collapseOnScroll = useCollapseOnScroll();
  const underTabBar = useWindowClass() === 'compact';
  return {
    ...collapseOnScroll,
    ...keyboardScrollProps,
    contentContainerStyle: {
      paddingHorizontal: 16,
      paddingTop: 8,
      paddingBottom: hasFooter ? 24 : insets.bottom + (underTabBar ? 120 : 24),
    },
    refreshControl: onRefresh && <PullToRefresh onRefresh={onRefresh} tintColor={textMuted} />,
  };
}
