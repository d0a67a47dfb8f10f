export { createCompanyProfileModule } from './create-company-profile-module';
export { HttpCompanyProfileRepository } from './http-company-profile-repository';
export type { CompanyPostsTab, CompanyProfile } from './schemas';
