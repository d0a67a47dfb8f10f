import type { TextStyle } from 'react-native';

import type { TextSpan } from '#/modules/conversations';
import type { Palette } from '#/ui/theme/palette';

/** How clients will see a run of a message. */
export function emphasisStyle({ bold, italic, strike }: TextSpan): TextStyle {
  return {
    ...(bold && { fontWeight: '700' }),
    ...(italic && { fontStyle: 'italic' }),
    ...(strike && { textDecorationLine: 'line-through' }),
  };
}

/** What helps to write it: markers step back, and variables stand out. */
export function roleStyle({ marker, token, unknown }: TextSpan, colors: Palette): TextStyle {
  if (unknown) return { color: colors.danger, backgroundColor: colors.dangerSoft };
  if (token) return { color: colors.infoText, backgroundColor: colors.infoSoft };
  return marker ? { color: colors.textDisabled } : {};
}
