import { drawJpeg } from './draw-jpeg';
import type { ResizeTo } from './save-as-jpeg';
import { UnreadablePhotoError } from './unreadable-photo-error';

export type { ResizeTo };

// The browser side of expo-image-manipulator takes five times as long and keeps a PNG copy of every original.
export async function saveAsJpeg(
  uri: string,
  resizeFor: (width: number, height: number) => ResizeTo | null,
  quality: number,
): Promise<string> {
  const image = new Image();
  // Drawing it decodes it: waiting for `decode` would do that twice.
  await new Promise((resolve, reject) => {
    const onerror = () => reject(new UnreadablePhotoError());
    Object.assign(image, { onload: resolve, onerror, src: uri });
  });
  const { naturalWidth, naturalHeight } = image;
  const size = resizeFor(naturalWidth, naturalHeight);
  const scale = !size ? 1 : 'width' in size ? size.width / naturalWidth : size.height / naturalHeight;
  const width = Math.round(naturalWidth * scale);
  const height = Math.round(naturalHeight * scale);
  return drawJpeg({ width, height }, quality, (context) => context.drawImage(image, 0, 0, width, height));
}
