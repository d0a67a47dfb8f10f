import { MyServicesScreen } from '#/features/business-catalog/services/my-services-screen';
import { BusinessProfileSection } from '#/features/company-profile/business-profile-section';
import { PackageTemplatesSection } from '#/features/package-templates/package-templates-section';
import { PromotionsSection } from '#/features/promotions/promotions-section';
import { ServiceCategoriesScreen } from '#/features/service-categories/service-categories-screen';

/** What the showcase's tab leads to. Each stands at the address of its name; one without a `Section` only there. */
export const SHOWCASE_SECTIONS = [
  {
    name: 'business-profile',
    icon: 'person-circle-outline',
    title: 'quorvane.showcase.profile',
    Section: BusinessProfileSection,
  },
  { name: 'new-post', icon: 'add-circle-outline', title: 'quorvane.showcase.publish', Section: null },
  {
    name: 'my-services',
    icon: 'cut-outline',
    title: 'quorvane.business.services',
    Section: MyServicesScreen,
  },
  {
    name: 'service-categories',
    icon: 'pricetags-outline',
    title: 'quorvane.business.categories.title',
    Section: ServiceCategoriesScreen,
  },
  {
    name: 'promociones',
    icon: 'pricetag-outline',
    title: 'quorvane.promotions.title',
    Section: PromotionsSection,
  },
  { name: 'bonos', icon: 'card-outline', title: 'quorvane.bonos.title', Section: PackageTemplatesSection },
] as const;
