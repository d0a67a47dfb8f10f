import { z } from 'zod';

import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { PostMetrics } from '#/modules/feed';
import { appendFile } from '#/platform/form-file';

import {
  type CompanyLocation,
  CompanyLocationDtoSchema,
  type CompanyPrivacy,
  CompanyPrivacyDtoSchema,
  type PrivacySwitches,
} from './company/company-schemas';
import type { GeoPoint } from './company/location-rules';
import { buildCreatePostForm } from './posts/build-create-post-form';
import {
  type CreatedPost,
  CreatedPostDtoSchema,
  type CreatePostRequest,
  type PostAddressOptions,
  PostAddressOptionsDtoSchema,
  PostCategoriesDtoSchema,
  type PostCategoryOption,
  PostMetricsListDtoSchema,
  UpdateCaptionResultDtoSchema,
} from './posts/post-schemas';

const POSTS = '/api/admin/posts';
const COMPANY = '/api/admin/my-company';

const SavedContactSchema = z.object({ contactWhatsApp: z.string().nullable() });

/** What a company publishes, and how it presents itself. */
export class HttpCompanyContentRepository {
  constructor(private readonly http: StaffHttpClient) {}

  async getPostCategories(companyId: string): Promise<PostCategoryOption[]> {
    return PostCategoriesDtoSchema.parse(await this.http.get(`${POSTS}/categories`, { companyId }));
  }

  async createPost(companyId: string, request: CreatePostRequest): Promise<CreatedPost> {
    const form = await buildCreatePostForm(request);
    return CreatedPostDtoSchema.parse(await this.http.postForm(POSTS, form, { companyId }));
  }

  async getPostAddressOptions(companyId: string): Promise<PostAddressOptions> {
    return PostAddressOptionsDtoSchema.parse(await this.http.get(`${POSTS}/address-options`, { companyId }));
  }

  async updateCaption(companyId: string, postId: string, caption: string | null): Promise<void> {
    const path = apiPath`/api/admin/posts/${postId}/caption`;
    UpdateCaptionResultDtoSchema.parse(await this.http.patch(path, { caption }, { companyId }));
  }

  async getPostMetrics(companyId: string, postIds: readonly string[]): Promise<PostMetrics[]> {
    const answer = await this.http.get(`${POSTS}/metrics`, { params: { postIds }, companyId });
    return PostMetricsListDtoSchema.parse(answer);
  }

  async deletePost(companyId: string, postId: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/posts/${postId}`, { companyId }));
  }

  async setPostHidden(companyId: string, postId: string, hidden: boolean): Promise<void> {
    await this.http.patch(apiPath`/api/admin/posts/${postId}/hidden`, { hidden }, { companyId });
  }

  async updateCompanyDescription(companyId: string, description: string): Promise<void> {
    await this.http.patch(`${COMPANY}/description`, { description }, { companyId });
  }

  /** Gives the number as the server keeps it. */
  async updateContactWhatsApp(companyId: string, phone: string | null): Promise<string | null> {
    const answer = await this.http.patch(`${COMPANY}/contact-whatsapp`, { phone }, { companyId });
    return SavedContactSchema.safeParse(answer).data?.contactWhatsApp ?? null;
  }

  async getCompanyLocation(companyId: string): Promise<CompanyLocation> {
    return CompanyLocationDtoSchema.parse(await this.http.get(`${COMPANY}/location`, { companyId }));
  }

  async updateCompanyLocation(
    companyId: string,
    { latitude, longitude }: GeoPoint,
  ): Promise<CompanyLocation> {
    const answer = await this.http.put(`${COMPANY}/location`, { latitude, longitude }, { companyId });
    return CompanyLocationDtoSchema.parse(answer);
  }

  async getCompanyPrivacy(companyId: string): Promise<CompanyPrivacy> {
    return CompanyPrivacyDtoSchema.parse(await this.http.get(`${COMPANY}/privacy`, { companyId }));
  }

  async updateCompanyAddress(companyId: string, address: string | null): Promise<CompanyPrivacy> {
    return CompanyPrivacyDtoSchema.parse(
      await this.http.put(`${COMPANY}/address`, { address }, { companyId }),
    );
  }

  async updateCompanyPrivacy(companyId: string, switches: PrivacySwitches): Promise<CompanyPrivacy> {
    const { isPrivate, showAddressInProfile, addressInPostsDefault } = switches;
    const body = { isPrivate, showAddressInProfile, addressInPostsDefault };
    return CompanyPrivacyDtoSchema.parse(await this.http.put(`${COMPANY}/privacy`, body, { companyId }));
  }

  async uploadCompanyPhoto(companyId: string, photo: PickedPhoto): Promise<void> {
    const form = new FormData();
    await appendFile(form, 'file', photo);
    await this.http.postForm(`${COMPANY}/photo`, form, { companyId });
  }
}
