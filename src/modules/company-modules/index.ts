export { createCompanyModulesModule } from './create-company-modules-module';
export { disabledCodes } from './disabled-codes';
