export { ServiceCategoriesScreen as default } from '#/features/staff/service-categories/service-categories-screen';
