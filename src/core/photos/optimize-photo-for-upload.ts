import { type ResizeTo, saveAsJpeg } from '#/platform/save-as-jpeg';

export const UPLOAD_PHOTO_MAX_WIDTH = 1080;
export const UPLOAD_PHOTO_MAX_HEIGHT = 1920;
export const UPLOAD_PHOTO_JPEG_QUALITY = 0.8;

/** The side to scale down so that the picture fits into the box, or null when it fits as it is. */
export function fitWithin(
  width: number,
  height: number,
  maxWidth = UPLOAD_PHOTO_MAX_WIDTH,
  maxHeight = UPLOAD_PHOTO_MAX_HEIGHT,
): ResizeTo | null {
  const widthRatio = maxWidth / width;
  const heightRatio = maxHeight / height;
  if (widthRatio >= 1 && heightRatio >= 1) return null;
  return widthRatio <= heightRatio ? { width: maxWidth } : { height: maxHeight };
}

/** Gives the address of a new JPEG file, small enough to upload. */
export function optimizePhotoForUpload(uri: string): Promise<string> {
  return saveAsJpeg(uri, fitWithin, UPLOAD_PHOTO_JPEG_QUALITY);
}
