export { companyLanguages, type CompanySettings, DEFAULT_COMPANY_SETTINGS } from './company-settings';
export { createFinanceModule } from './create-finance-module';
