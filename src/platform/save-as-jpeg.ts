import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

/** One side's new length; the other side follows. */
export type ResizeTo = { width: number } | { height: number };

/**
 * Saves the picture as a new JPEG file and gives the file's address. `resizeFor` is told the picture's size in
 * pixels and answers null to keep it.
 */
export async function saveAsJpeg(
  uri: string,
  resizeFor: (width: number, height: number) => ResizeTo | null,
  quality: number,
): Promise<string> {
  const context = ImageManipulator.manipulate(uri);
  const original = await context.renderAsync();
  const size = resizeFor(original.width, original.height);
  const result = size ? await context.resize(size).renderAsync() : original;
  const file = await result.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  // A camera's picture takes some 50 MB of memory, and several are prepared at once: too much to wait for the
  // garbage collector.
  for (const used of new Set([context, original, result])) used.release();
  return file.uri;
}
