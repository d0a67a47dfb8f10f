import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { spacing } from '#/ui/theme/scales';

const TAB_BAR_SPACE = 120;

/** Spread onto a tab's list: one column in the middle, which ends above the tab bar that floats over it. */
export function useScrollColumn() {
  const insets = useSafeAreaInsets();
  const collapseOnScroll = useCollapseOnScroll();
  return {
    ...collapseOnScroll,
    contentContainerStyle: {
      width: '100%',
      maxWidth: FORM_MAX_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: spacing.lg,
      paddingBottom: insets.bottom + TAB_BAR_SPACE,
    },
  } as const;
}
