export class NoCategorySelectedError extends Error {
  override readonly message = 'NoCategorySelected';
}

export class NoPhotosError extends Error {
  override readonly message = 'NoPhotos';
}

export class TooManyPhotosError extends Error {
  override readonly message = 'TooManyPhotos';
}

export class NoServiceSelectedError extends Error {
  override readonly message = 'NoServiceSelected';
}
