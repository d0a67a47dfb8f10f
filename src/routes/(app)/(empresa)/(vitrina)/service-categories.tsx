export { ServiceCategoriesScreen as default } from '#/features/service-categories/service-categories-screen';
