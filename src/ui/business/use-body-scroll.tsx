import { keyboardScrollProps } from '#/platform/keyboard';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { useWindowClass } from '#/ui/layout/window-class';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface BodyScroll {
  onRefresh?: () => unknown;
  /** Something stands below and leaves room for the tab bar. */
  hasFooter?: boolean;
}

/** Spread onto what scrolls in a `ClientsScreen`, such as a list of its own that fills it. */
export function useBodyScroll({ onRefresh, hasFooter = false }: BodyScroll = {}) {
  const { textMuted } = useColors();
  const underTabBar = useWindowClass() === 'compact';
  const { contentContainerStyle: column, ...scroll } = useScrollColumn({ underTabBar });
  return {
    ...scroll,
    ...keyboardScrollProps,
    contentContainerStyle: {
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
      paddingBottom: hasFooter ? spacing.xl : column.paddingBottom,
    },
    refreshControl: onRefresh && <PullToRefresh onRefresh={onRefresh} tintColor={textMuted} />,
  };
}
