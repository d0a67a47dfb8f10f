import type { ResizeTo } from './save-as-jpeg';

export type { ResizeTo };

// The browser side of expo-image-manipulator takes five times as long and keeps a PNG copy of every original.
export async function saveAsJpeg(
  uri: string,
  resizeFor: (width: number, height: number) => ResizeTo | null,
  quality: number,
): Promise<string> {
  const image = new Image();
  image.src = uri;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const size = resizeFor(width, height);
  const scale = !size ? 1 : 'width' in size ? size.width / width : size.height / height;

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No canvas to draw the picture on');
  // A JPEG has no transparency: what is clear would turn black.
  context.fillStyle = '#FFFFFF';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);

  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!jpeg) throw new Error('The browser could not write the picture');
  return URL.createObjectURL(jpeg);
}
