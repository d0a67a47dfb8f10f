import { applyEditorResult, fromPickedPhoto } from './photo-slot';

const result = { uri: 'file:///written.jpg', width: 412, height: 412, blocks: [] };

test.each([
  ['photo-1700000000000-0.jpg', 'photo-1700000000000-0.jpg'],
  ['IMG_1.HEIC', 'IMG_1.jpg'],
  ['photo', 'photo.jpg'],
  ['a.b.png', 'a.b.jpg'],
])('with text on it, %s is published as %s, and without any as it was picked', (fileName, published) => {
  const slot = fromPickedPhoto({ uri: 'file:///picked', fileName, mimeType: 'image/heic' });
  const written = applyEditorResult(slot, result);
  expect(written.upload).toEqual({ uri: result.uri, fileName: published, mimeType: 'image/jpeg' });
  expect(applyEditorResult(written, { ...result, uri: 'file:///picked' })).toEqual(slot);
});
