import { API_BASE_URL } from '#/core/config';

/*
 * Where the image views fetch the server's pictures. A blob id names one version of a picture: a changed picture
 * has a new address, so no cache ever answers with the old one.
 */
const versioned = (path: string, blobId: string) => `${API_BASE_URL}${path}?v=${encodeURIComponent(blobId)}`;

export const companyPhotoUrl = (companyId: string, blobId: string) =>
  versioned(`/api/companies/${companyId}/photo`, blobId);

export const postImageUrl = (imageId: string, blobId: string) =>
  versioned(`/api/posts/images/${imageId}/photo`, blobId);

export const postThumbUrl = (imageId: string, blobId: string) =>
  `${postImageUrl(imageId, blobId)}&size=thumb`;

export const servicePhotoUrl = (serviceId: string, blobId: string) =>
  versioned(`/api/services/${serviceId}/photo`, blobId);

export const employeePhotoUrl = (employeeId: string, blobId: string) =>
  versioned(`/api/employees/${employeeId}/photo`, blobId);

export const companyApplicationPhotoUrl = (photoId: string, blobId: string) =>
  versioned(`/api/company-applications/photos/${photoId}/photo`, blobId);

export const notificationImageUrl = (notificationId: string, imageBlobId: string) =>
  `${API_BASE_URL}/api/clients/notifications/${notificationId}/image/${imageBlobId}`;
