import type { PickedPhoto } from '#/core/photos/pick-photos';
import { settleRepeatable } from '#/core/query/settle-write';

import type { HttpCompanyContentRepository } from './http-company-content-repository';

export class GetPostCategoriesUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string) {
    return this.content.getPostCategories(companyId);
  }
}

export class GetPostAddressOptionsUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string) {
    return this.content.getPostAddressOptions(companyId);
  }
}

export class UpdatePostCaptionUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, postId: string, caption: string | null) {
    return settleRepeatable(() => this.content.updateCaption(companyId, postId, caption));
  }
}

export class DeletePostUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, postId: string) {
    return settleRepeatable(() => this.content.deletePost(companyId, postId));
  }
}

export class SetPostHiddenUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, postId: string, hidden: boolean) {
    return settleRepeatable(() => this.content.setPostHidden(companyId, postId, hidden));
  }
}

export class UploadCompanyPhotoUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, photo: PickedPhoto) {
    return settleRepeatable(() => this.content.uploadCompanyPhoto(companyId, photo));
  }
}

export class GetCompanyLocationUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string) {
    return this.content.getCompanyLocation(companyId);
  }
}

export class GetCompanyPrivacyUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string) {
    return this.content.getCompanyPrivacy(companyId);
  }
}
