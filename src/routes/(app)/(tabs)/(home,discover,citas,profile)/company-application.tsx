export { CompanyApplicationScreen as default } from '#/features/company-application/company-application-screen';
