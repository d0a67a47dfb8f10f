import { choosePhotos, type LibraryPhoto } from '#/platform/photo-library';
import { UnreadablePhotoError } from '#/platform/unreadable-photo-error';

import { optimizePhotoForUpload } from './optimize-photo-for-upload';

/** A photo ready for upload, sent as a file of this name and type. */
export interface PickedPhoto {
  uri: string;
  fileName: string;
  mimeType: string;
  /** The browser can't show it. */
  isUnreadable?: boolean;
}

/** Null when the user refuses access to the photos or picks none. Only for pages: the library opens behind windows. */
export async function pickPhotoFromLibrary(): Promise<PickedPhoto | null> {
  const [photo] = await pickPhotosFromLibrary(1);
  return photo ?? null;
}

/** In the order in which they were picked; none when the user refuses access to the photos or cancels. */
export async function pickPhotosFromLibrary(selectionLimit: number): Promise<PickedPhoto[]> {
  if (selectionLimit <= 0) return [];
  return Promise.all((await choosePhotos(selectionLimit)).map(prepare));
}

async function prepare(photo: LibraryPhoto, index: number): Promise<PickedPhoto> {
  try {
    const uri = await optimizePhotoForUpload(photo.uri);
    return { uri, fileName: `photo-${Date.now()}-${index}.jpg`, mimeType: 'image/jpeg' };
  } catch (error) {
    // A format that this device can't rewrite: the server may know it.
    const mimeType = photo.mimeType || 'image/jpeg';
    const extension = mimeType.split('/')[1] || 'jpg';
    return {
      uri: photo.uri,
      fileName: photo.fileName || `photo-${Date.now()}-${index}.${extension}`,
      mimeType,
      isUnreadable: error instanceof UnreadablePhotoError,
    };
  }
}
