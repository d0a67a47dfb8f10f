/** The browser can't show the photo: it doesn't know its format, such as an iPhone's on a PC. */
export class UnreadablePhotoError extends Error {
  override readonly name = 'UnreadablePhotoError';
}
