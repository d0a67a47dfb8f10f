import type { Infrastructure } from '#/core/infrastructure';
import { HttpCompanyProfileRepository } from '#/modules/company-profile';
import { HttpStoriesRepository } from '#/modules/feed';

import {
  UpdateCompanyAddressUseCase,
  UpdateCompanyDescriptionUseCase,
  UpdateCompanyLocationUseCase,
  UpdateCompanyPrivacyUseCase,
  UpdateContactWhatsAppUseCase,
} from './company/update-company-use-cases';
import { HttpCompanyContentRepository } from './http-company-content-repository';
import { CreatePostUseCase } from './posts/create-post-use-case';
import { CreateStoryUseCase } from './posts/create-story-use-case';
import { GetPostMetricsUseCase } from './posts/get-post-metrics-use-case';
import { Publisher } from './posts/publisher';
import {
  DeletePostUseCase,
  GetCompanyLocationUseCase,
  GetCompanyPrivacyUseCase,
  GetPostAddressOptionsUseCase,
  GetPostCategoriesUseCase,
  SetPostHiddenUseCase,
  UpdatePostCaptionUseCase,
  UploadCompanyPhotoUseCase,
} from './use-cases';

export function createCompanyContentModule({
  httpClient,
  staffHttpClient,
}: Pick<Infrastructure, 'httpClient' | 'staffHttpClient'>) {
  const content = new HttpCompanyContentRepository(staffHttpClient);
  const publisher = new Publisher(
    content,
    new HttpCompanyProfileRepository(httpClient, staffHttpClient),
    new HttpStoriesRepository(httpClient),
  );
  return {
    getPostCategoriesUseCase: new GetPostCategoriesUseCase(content),
    createPostUseCase: new CreatePostUseCase(publisher),
    getPostAddressOptionsUseCase: new GetPostAddressOptionsUseCase(content),
    createStoryUseCase: new CreateStoryUseCase(publisher),
    updatePostCaptionUseCase: new UpdatePostCaptionUseCase(content),
    deletePostUseCase: new DeletePostUseCase(content),
    setPostHiddenUseCase: new SetPostHiddenUseCase(content),
    updateCompanyDescriptionUseCase: new UpdateCompanyDescriptionUseCase(content),
    uploadCompanyPhotoUseCase: new UploadCompanyPhotoUseCase(content),
    updateContactWhatsAppUseCase: new UpdateContactWhatsAppUseCase(content),
    getPostMetricsUseCase: new GetPostMetricsUseCase(content),
    getCompanyLocationUseCase: new GetCompanyLocationUseCase(content),
    updateCompanyLocationUseCase: new UpdateCompanyLocationUseCase(content),
    getCompanyPrivacyUseCase: new GetCompanyPrivacyUseCase(content),
    updateCompanyAddressUseCase: new UpdateCompanyAddressUseCase(content),
    updateCompanyPrivacyUseCase: new UpdateCompanyPrivacyUseCase(content),
  };
}
