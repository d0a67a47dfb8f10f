export type { CompanyLocation, CompanyPrivacy, PrivacySwitches } from './company/company-schemas';
export {
  descriptionPendingSave,
  isValidAddress,
  isValidInstagram,
  isValidWhatsApp,
  MAX_ADDRESS_LENGTH,
  MAX_COMPANY_DESCRIPTION,
  normalizeAddress,
  normalizeInstagram,
  normalizeWhatsApp,
} from './company/contact-rules';
export {
  DescriptionTooLongError,
  EmptyDescriptionError,
  InvalidAddressError,
  InvalidLocationError,
  InvalidWhatsAppNumberError,
} from './company/errors';
export { type GeoPoint, hasLocation, isValidCoordinates } from './company/location-rules';
export { createCompanyContentModule } from './create-company-content-module';
export { MAX_POST_PHOTOS, type NewPostInput } from './posts/create-post-use-case';
export type { NewStoryInput } from './posts/create-story-use-case';
export {
  NoCategorySelectedError,
  NoPhotosError,
  NoServiceSelectedError,
  TooManyPhotosError,
} from './posts/errors';
export type { PostAddressOptions, PostCategoryOption } from './posts/post-schemas';
