export { createCompanyProfileModule } from './create-company-profile-module';
export type { CompanyPostsTab, CompanyProfile } from './schemas';
