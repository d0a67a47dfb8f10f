export { ServiceLanguageScreen as default } from '#/features/business-catalog/services/service-language-screen';
