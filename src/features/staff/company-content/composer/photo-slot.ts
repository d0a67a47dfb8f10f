import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { PhotoTextEditorResult } from '#/features/staff/photo-editor/photo-text-editor';

/** A photo of what is published, with the text that lies over it. */
export interface PhotoSlot {
  /** As it was picked: text is always written on this one. */
  original: PickedPhoto;
  blocks: PhotoTextEditorResult['blocks'];
  /** What is published. */
  upload: PickedPhoto;
}

export function fromPickedPhoto(photo: PickedPhoto): PhotoSlot {
  return { original: photo, blocks: [], upload: photo };
}

/** Without any text left, the photo is published as it was picked. */
export function applyEditorResult(
  { original }: PhotoSlot,
  { uri, blocks }: PhotoTextEditorResult,
): PhotoSlot {
  if (uri === original.uri) return { original, blocks, upload: original };
  const fileName = `${original.fileName.replace(/\.[^.]+$/, '')}.jpg`;
  return { original, blocks, upload: { uri, fileName, mimeType: 'image/jpeg' } };
}
