import type { FastifyRequest } from 'fastify';

import { ApiError } from './api-error';

const MEGABYTE = 1024 * 1024;
export const LARGEST_PHOTO = 10 * MEGABYTE;

/** The photo that a form brings as its part "file". */
export function photoIn(request: FastifyRequest): File {
  return photosIn(request, 'file')[0]!;
}

/** All that a form brings under that name, at least one. */
export function photosIn({ body }: FastifyRequest, part: string): File[] {
  const files = body instanceof FormData ? body.getAll(part) : [];
  if (files.length === 0) throw new ApiError(400, 'INVALID_REQUEST');
  return files.map((file) => {
    if (!(file instanceof File) || file.size === 0) throw new ApiError(400, 'INVALID_REQUEST');
    if (!/^image\/(jpeg|png|webp|heic)$/.test(file.type)) throw new ApiError(415, 'NOT_AN_IMAGE');
    if (file.size > LARGEST_PHOTO) throw new ApiError(413, 'PHOTO_TOO_LARGE');
    return file;
  });
}
