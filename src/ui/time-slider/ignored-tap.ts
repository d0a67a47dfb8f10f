import { Platform } from 'react-native';

/**
 * Spread onto a slider as screen readers know it. Their double tap would press the middle of the track, unless an
 * iPhone finds something else to call, and Android something that can be clicked.
 */
export const ignoredTap = Platform.select<object>({
  ios: { onAccessibilityTap() {} },
  android: { focusable: true },
  default: {},
});
