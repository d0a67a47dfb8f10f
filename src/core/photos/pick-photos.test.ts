import { choosePhotos } from '#/platform/photo-library';
import { saveAsJpeg } from '#/platform/save-as-jpeg';
import { UnreadablePhotoError } from '#/platform/unreadable-photo-error';

import { fitWithin } from './optimize-photo-for-upload';
import { pickPhotoFromLibrary, pickPhotosFromLibrary } from './pick-photos';

jest.mock('#/platform/photo-library', () => ({ choosePhotos: jest.fn() }));
jest.mock('#/platform/save-as-jpeg', () => ({ saveAsJpeg: jest.fn() }));

test.each([
  [1080, 1920, null],
  [1081, 1920, { width: 1080 }],
  [1080, 1921, { height: 1920 }],
  [4000, 3000, { width: 1080 }],
  [3000, 8000, { height: 1920 }],
  [2160, 3840, { width: 1080 }],
])('a picture of %d x %d is resized to %p', (width, height, size) => {
  expect(fitWithin(width, height)).toEqual(size);
});

test('photos are prepared in their order, and one that cannot be prepared comes as it was picked', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1700000000000);
  jest.mocked(saveAsJpeg).mockImplementation(async (uri) => {
    if (uri === 'bad1') throw new Error('no memory left');
    if (uri === 'bad2') throw new UnreadablePhotoError();
    return `small-${uri}`;
  });
  jest
    .mocked(choosePhotos)
    .mockResolvedValue([
      { uri: 'a', fileName: 'IMG_1.HEIC', mimeType: 'image/heic' },
      { uri: 'bad1', fileName: null, mimeType: 'image/png' },
      { uri: 'bad2', fileName: 'scan.tiff' },
      { uri: 'b' },
    ]);
  expect(await pickPhotosFromLibrary(4)).toEqual([
    { uri: 'small-a', fileName: 'photo-1700000000000-0.jpg', mimeType: 'image/jpeg' },
    { uri: 'bad1', fileName: 'photo-1700000000000-1.png', mimeType: 'image/png', isUnreadable: false },
    { uri: 'bad2', fileName: 'scan.tiff', mimeType: 'image/jpeg', isUnreadable: true },
    { uri: 'small-b', fileName: 'photo-1700000000000-3.jpg', mimeType: 'image/jpeg' },
  ]);
});

test('nothing picked is no photo, and a limit of 0 asks for nothing', async () => {
  jest.mocked(choosePhotos).mockReset().mockResolvedValue([]);
  expect(await pickPhotosFromLibrary(0)).toEqual([]);
  expect(choosePhotos).not.toHaveBeenCalled();
  expect(await pickPhotoFromLibrary()).toBeNull();
});
