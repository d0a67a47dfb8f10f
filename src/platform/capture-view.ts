import { PixelRatio, Platform, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** In pixels, as in browsers. Screens show less than what is published. */
const WIDTH = 1080;

/** Gives the address of a JPEG file with what the view shows. The size is the view's own. */
export function captureView(view: View, size: { width: number; height: number }): Promise<string> {
  // Android takes pixels, and the iPhone the points of its screen.
  const width = Platform.OS === 'ios' ? WIDTH / PixelRatio.get() : WIDTH;
  const height = Math.round((width * size.height) / size.width);
  return captureRef(view, { format: 'jpg', quality: 1, width, height });
}
