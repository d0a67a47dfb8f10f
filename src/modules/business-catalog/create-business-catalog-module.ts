import type { Infrastructure } from '#/core/infrastructure';
import type { createAgendaModule } from '#/modules/agenda';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { SaveArtistUseCase } from './artists/save-artist-use-case';
import { SetArtistServiceTermsUseCase } from './artists/set-artist-service-terms-use-case';
import { LocalOnboardingStorage } from './onboarding/local-onboarding-storage';
import { SaveOnboardingStateUseCase } from './onboarding/save-onboarding-state-use-case';
import { SetServiceCategoriesUseCase } from './onboarding/set-service-categories-use-case';
import { AgendaArtistServiceTermsSource } from './server/agenda-artist-service-terms-source';
import { HttpBusinessCatalogRepository } from './server/http-business-catalog-repository';
import { SaveServiceTranslationUseCase } from './services/save-service-translation-use-case';
import { SaveServiceUseCase } from './services/save-service-use-case';
import { SetWhatsAppMessagesUseCase } from './services/set-whatsapp-messages-use-case';
import {
  DeleteServicePhotoUseCase,
  DeleteServiceUseCase,
  GetLocalArtistServiceTermsUseCase,
  GetMyArtistsUseCase,
  GetMyBusinessCatalogUseCase,
  GetOnboardingStateUseCase,
  GetServiceCategoryChoicesUseCase,
  ResendArtistInvitationUseCase,
  SetArtistActiveUseCase,
  SetServiceVisibilityUseCase,
  SetShowPricesUseCase,
  SyncArtistServiceTermsUseCase,
} from './use-cases';

type Agenda = Pick<
  ReturnType<typeof createAgendaModule>,
  'getLocalAgendaArtistsUseCase' | 'syncAgendaArtistsUseCase'
>;

export function createBusinessCatalogModule(
  { staffHttpClient }: Pick<Infrastructure, 'staffHttpClient'>,
  { getLocalAgendaArtistsUseCase, syncAgendaArtistsUseCase }: Agenda,
) {
  const catalog = new HttpBusinessCatalogRepository(staffHttpClient);
  const terms = new AgendaArtistServiceTermsSource(
    (companyId) => getLocalAgendaArtistsUseCase.execute(companyId),
    (companyId) => syncAgendaArtistsUseCase.execute(companyId),
  );
  const onboarding = new LocalOnboardingStorage(new AsyncStorageLocalStorage());
  return {
    getOnboardingStateUseCase: new GetOnboardingStateUseCase(onboarding),
    saveOnboardingStateUseCase: new SaveOnboardingStateUseCase(onboarding),
    getServiceCategoryChoicesUseCase: new GetServiceCategoryChoicesUseCase(catalog),
    setServiceCategoriesUseCase: new SetServiceCategoriesUseCase(catalog),
    getMyBusinessCatalogUseCase: new GetMyBusinessCatalogUseCase(catalog),
    saveServiceUseCase: new SaveServiceUseCase(catalog),
    saveServiceTranslationUseCase: new SaveServiceTranslationUseCase(catalog),
    setServiceVisibilityUseCase: new SetServiceVisibilityUseCase(catalog),
    deleteServiceUseCase: new DeleteServiceUseCase(catalog),
    deleteServicePhotoUseCase: new DeleteServicePhotoUseCase(catalog),
    setShowPricesUseCase: new SetShowPricesUseCase(catalog),
    setWhatsAppMessagesUseCase: new SetWhatsAppMessagesUseCase(catalog),
    getMyArtistsUseCase: new GetMyArtistsUseCase(catalog),
    saveArtistUseCase: new SaveArtistUseCase(catalog),
    setArtistActiveUseCase: new SetArtistActiveUseCase(catalog),
    resendArtistInvitationUseCase: new ResendArtistInvitationUseCase(catalog),
    getLocalArtistServiceTermsUseCase: new GetLocalArtistServiceTermsUseCase(terms),
    syncArtistServiceTermsUseCase: new SyncArtistServiceTermsUseCase(terms),
    setArtistServiceTermsUseCase: new SetArtistServiceTermsUseCase(catalog, terms),
  };
}
