import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say it, after what it is saying. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
