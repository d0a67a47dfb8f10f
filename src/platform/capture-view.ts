import type { View } from 'react-native';

/** Gives the address of a JPEG file with what the view shows, at the screen's own resolution. */
export async function captureView(view: View): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 1 });
}
