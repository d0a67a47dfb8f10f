export { ServiceLanguageScreen as default } from '#/features/staff/business-catalog/services/service-language-screen';
