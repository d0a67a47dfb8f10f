import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing } from '#/ui/theme/scales';

import { FORM_MAX_WIDTH } from './centered-screen';
import { useCollapseOnScroll } from './collapse-on-scroll';

const TAB_BAR_SPACE = 120;

/** Spread onto a scroll view or list: one column in the middle, which ends above the tab bar that floats over it. */
export function useScrollColumn({ underTabBar = true } = {}) {
  const insets = useSafeAreaInsets();
  const collapseOnScroll = useCollapseOnScroll();
  return {
    ...collapseOnScroll,
    contentContainerStyle: {
      flexGrow: 1,
      width: '100%',
      maxWidth: FORM_MAX_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: spacing.lg,
      paddingBottom: insets.bottom + (underTabBar ? TAB_BAR_SPACE : spacing.xl),
    },
  } as const;
}
