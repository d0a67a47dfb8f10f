import type { TextInputChangeEvent } from 'react-native';

import { cursorPlace } from './cursor-place';

interface Selection {
  start: number;
  end: number;
}

/**
 * The selection to give a phone's field together with the changed text, unless the cursor is at its end. By themselves,
 * Android keeps the share of the text before the cursor, and an iPhone what follows it, also when a mark comes back.
 */
export function keepCursor(
  { nativeEvent }: TextInputChangeEvent,
  text: string,
  kept: (part: string) => string,
  read?: string,
): Selection | undefined {
  const typed = nativeEvent.text;
  // React Native's types leave it out.
  const { selection } = nativeEvent as unknown as { selection: Selection };
  if (selection.end === typed.length || text === typed) return undefined;

  const place = cursorPlace(read ?? typed, selection.end, text, kept);
  return { start: place, end: place };
}
