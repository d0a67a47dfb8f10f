export { createCompanyModulesModule } from './create-company-modules-module';
export { disabledCodes } from './disabled-codes';
export { COMPANY_MODULES_COLLECTION } from './schemas';
