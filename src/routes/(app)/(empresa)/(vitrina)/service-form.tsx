export { ServiceFormScreen as default } from '#/features/staff/business-catalog/services/service-form-screen';
