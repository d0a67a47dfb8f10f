export { CompanyApplicationScreen as default } from '#/features/consumers/company-application/company-application-screen';
