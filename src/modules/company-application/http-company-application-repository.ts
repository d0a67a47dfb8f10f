import type { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';
import { companyApplicationPhotoUrl } from '#/core/images/image-urls';
import { appendFile, type FormFile } from '#/platform/form-file';

import {
  type BusinessCategory,
  BusinessCategoryListDtoSchema,
  type CompanyApplication,
  CompanyApplicationDtoSchema,
} from './application-schemas';
import type { CheckedApplication } from './check-application';
import type { ApplicationPhoto } from './company-application-draft';
import { CompanyApplicationAlreadyApprovedError } from './errors';

const APPLICATIONS = '/api/company-applications';

export class HttpCompanyApplicationRepository {
  constructor(private readonly http: HttpClient) {}

  /** Null when the consumer has sent none. */
  async getMine(): Promise<CompanyApplication | null> {
    const answer = (await this.http.get(`${APPLICATIONS}/mine`)) ?? null;
    return CompanyApplicationDtoSchema.nullable().parse(answer);
  }

  async getCategories(): Promise<BusinessCategory[]> {
    const answer = await this.http.get('/api/posts/categories/all', { authenticated: false });
    return BusinessCategoryListDtoSchema.parse(answer);
  }

  async submit({ categoryIds, photos, location, ...application }: CheckedApplication) {
    const form = new FormData();
    form.append('name', application.name);
    form.append('description', application.description);
    for (const id of categoryIds) form.append('categoryIds', id);
    form.append('latitude', String(location.latitude));
    form.append('longitude', String(location.longitude));
    form.append('contactWhatsApp', application.contactWhatsApp);
    form.append('instagram', application.instagram);
    form.append('address', application.address);
    for (const photo of photos) await appendFile(form, 'files', toFile(photo));
    const answer = await this.http.postForm(APPLICATIONS, form).catch((error) => {
      const isApproved = error instanceof HttpError && error.code === 'APPLICATION_ALREADY_APPROVED';
      throw isApproved ? new CompanyApplicationAlreadyApprovedError('', { cause: error }) : error;
    });
    return CompanyApplicationDtoSchema.parse(answer);
  }
}

/** The server takes the photos that stay once more, from where it shows them itself. */
function toFile({ kind, photo }: ApplicationPhoto): FormFile {
  if (kind === 'local') return photo;
  const uri = companyApplicationPhotoUrl(photo.id, photo.photoBlobId);
  return { uri, fileName: `application-${photo.id}.jpg`, mimeType: 'image/jpeg' };
}
