export { MyServicesScreen as default } from '#/features/business-catalog/services/my-services-screen';
