export { ServiceFormScreen as default } from '#/features/business-catalog/services/service-form-screen';
