import type { PickedPhoto } from '#/core/photos/pick-photos';
import { settleWrite } from '#/core/query/settle-write';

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
    return settleWrite({
      send: () => this.content.updateCaption(companyId, postId, caption),
      isRepeatable: true,
    });
  }
}

export class DeletePostUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, postId: string) {
    return settleWrite({ send: () => this.content.deletePost(companyId, postId), isRepeatable: true });
  }
}

export class SetPostHiddenUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, postId: string, hidden: boolean) {
    return settleWrite({
      send: () => this.content.setPostHidden(companyId, postId, hidden),
      isRepeatable: true,
    });
  }
}

export class UploadCompanyPhotoUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  execute(companyId: string, photo: PickedPhoto) {
    return settleWrite({ send: () => this.content.uploadCompanyPhoto(companyId, photo), isRepeatable: true });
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
