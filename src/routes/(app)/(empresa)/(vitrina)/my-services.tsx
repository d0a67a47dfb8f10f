export { MyServicesScreen as default } from '#/features/staff/business-catalog/services/my-services-screen';
