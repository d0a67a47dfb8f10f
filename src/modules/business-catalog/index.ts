export {
  type ArtistEdits,
  type ArtistErrors,
  artistCategoryNames,
  canEditEmail,
  validateArtist,
} from './artists/artist-rules';
export type { ArtistSave } from './artists/save-artist-use-case';
export {
  assignmentsFor,
  defaultTerms,
  hasCustomTerms,
  MAX_DURATION_MINUTES,
  type TermsEdits,
  type TermsFormatters,
  termsParts,
  type TermsProblem,
  validateTerms,
} from './artists/service-terms';
export type { ArtistTermsSave } from './artists/set-artist-service-terms-use-case';
export { createBusinessCatalogModule } from './create-business-catalog-module';
export {
  ArtistSaveError,
  ArtistTermsUnknownError,
  CatalogSaveError,
  ServiceCategoriesError,
  ServiceInUseError,
  ServiceSaveError,
} from './errors';
export {
  buildSections,
  type CategorySection,
  chosenCategories,
  isLocked,
  reorderChosen,
} from './onboarding/category-choices';
export { EMPTY_ONBOARDING_STATE, type OnboardingState } from './onboarding/local-onboarding-storage';
export {
  isOnboardingStep,
  nextStepAfter,
  ONBOARDING_STEPS,
  type OnboardingProgress,
  onboardingProgress,
  type OnboardingStep,
  profileStepDone,
  shouldShowDone,
  shouldShowWelcome,
  STEP_MINUTES,
  stepNumber,
} from './onboarding/onboarding-progress';
export type { CategoriesChange } from './onboarding/set-service-categories-use-case';
export type { MyArtist } from './records/artist-schemas';
export type {
  CategoryChoice,
  CategoryTag,
  MyBusinessCatalog,
  MyCategory,
  MyService,
  ServiceCategoryChoices,
} from './records/catalog-schemas';
export { parsePrice } from './services/parse-price';
export type { ServiceSave } from './services/save-service-use-case';
export {
  DURATION_CHIPS,
  groupMyServices,
  isValid,
  MAX_DESCRIPTION,
  MAX_DURATION,
  MAX_NAME,
  MAX_PRICE,
  MIN_DURATION,
  type ServiceDraft,
  type ServiceErrors,
  type ServiceGroup,
  setupSteps,
  validateDraft,
} from './services/service-rules';
export type { ArtistService as ArtistServiceTerms } from '#/modules/agenda';
