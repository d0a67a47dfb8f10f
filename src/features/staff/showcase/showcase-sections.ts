import { BusinessProfileSection } from '#/features/shared/company-profile/business-profile-section';
import { MyServicesScreen } from '#/features/staff/business-catalog/services/my-services-screen';
import { PackageTemplatesSection } from '#/features/staff/package-templates/package-templates-section';
import { PromotionsSection } from '#/features/staff/promotions/promotions-section';
import { ServiceCategoriesScreen } from '#/features/staff/service-categories/service-categories-screen';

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
