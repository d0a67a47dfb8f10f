import type { ViewStyle } from 'react-native';

import { spacing } from '#/ui/theme/scales';

/** Of a line that goes from edge to edge of its card. */
export const rowStyle: ViewStyle = {
  minHeight: 52,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing.md,
  paddingHorizontal: 14,
  paddingVertical: 10,
  borderRadius: 0,
  // The card would cut off what lies around a row.
  outlineOffset: -2,
};
