import { settleRepeatable, settleWrite } from '#/core/query/settle-write';

import type { LocalOnboardingStorage } from './onboarding/local-onboarding-storage';
import type { AgendaArtistServiceTermsSource } from './server/agenda-artist-service-terms-source';
import type { HttpBusinessCatalogRepository } from './server/http-business-catalog-repository';

export class GetOnboardingStateUseCase {
  constructor(private readonly storage: LocalOnboardingStorage) {}

  execute(companyId: string) {
    return this.storage.get(companyId);
  }
}

export class GetServiceCategoryChoicesUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string) {
    return this.catalog.getCategoryChoices(companyId);
  }
}

export class GetMyBusinessCatalogUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string) {
    return this.catalog.getCatalog(companyId);
  }
}

export class SetServiceVisibilityUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, id: string, isActive: boolean) {
    return settleRepeatable(() => this.catalog.setServiceVisibility(companyId, id, isActive));
  }
}

export class DeleteServiceUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, id: string) {
    return settleWrite({
      asked: ['deleteService', companyId, id],
      send: () => this.catalog.deleteService(companyId, id),
      isDone: async () =>
        (await this.catalog.getCatalog(companyId)).services.every((service) => service.id !== id),
    });
  }
}

export class DeleteServicePhotoUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, serviceId: string) {
    return settleWrite({
      asked: ['deleteServicePhoto', companyId, serviceId],
      send: () => this.catalog.deleteServicePhoto(companyId, serviceId),
      isDone: async () =>
        (await this.catalog.getCatalog(companyId)).services.some(
          ({ id, photoBlobId }) => id === serviceId && photoBlobId === null,
        ),
    });
  }
}

export class SetShowPricesUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, showPrices: boolean) {
    return settleRepeatable(() => this.catalog.setShowPrices(companyId, showPrices));
  }
}

export class GetMyArtistsUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string) {
    return this.catalog.getArtists(companyId);
  }
}

export class SetArtistActiveUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, id: string, isActive: boolean) {
    return settleRepeatable(() => this.catalog.setArtistActive(companyId, id, isActive));
  }
}

export class ResendArtistInvitationUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  execute(companyId: string, id: string) {
    // A second invitation does no harm.
    return settleRepeatable(() => this.catalog.resendArtistInvitation(companyId, id));
  }
}

export class GetLocalArtistServiceTermsUseCase {
  constructor(private readonly terms: AgendaArtistServiceTermsSource) {}

  execute(companyId: string, artistId: string) {
    return this.terms.getLocal(companyId, artistId);
  }
}

export class SyncArtistServiceTermsUseCase {
  constructor(private readonly terms: AgendaArtistServiceTermsSource) {}

  execute(companyId: string, artistId: string) {
    return this.terms.sync(companyId, artistId);
  }
}
