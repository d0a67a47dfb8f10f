export type { BusinessCategory, CompanyApplication } from './application-schemas';
export {
  MAX_APPLICATION_DESCRIPTION,
  MAX_APPLICATION_NAME,
  MAX_APPLICATION_PHOTOS,
} from './check-application';
export type { ApplicationPhoto, CompanyApplicationDraft } from './company-application-draft';
export { createCompanyApplicationModule } from './create-company-application-module';
export { CompanyApplicationAlreadyApprovedError, InvalidCompanyApplicationError } from './errors';
