/**
 * Spread onto what lies behind a window's content and closes it. VoiceOver would press its middle, where the content
 * may lie, and TalkBack presses nothing that the keyboard's focus passes by.
 */
export function pressBeside(onPress: () => void): object {
  return { onPress, onAccessibilityTap: onPress };
}
