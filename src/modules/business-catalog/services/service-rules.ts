import type { TranslationKey } from '#/core/texts/translation-key';
import type {
  MyBusinessCatalog,
  MyCategory,
  MyService,
} from '#/modules/business-catalog/records/catalog-schemas';

export const DURATION_CHIPS = [15, 30, 45, 60, 90];
export const MIN_DURATION = 5;
export const MAX_DURATION = 600;
export const MAX_PRICE = 99_999_999;
export const MAX_NAME = 200;
export const MAX_DESCRIPTION = 1000;

export interface ServiceDraft {
  categoryId: string;
  name: string;
  durationMinutes: number;
  price: number;
  description: string;
}

export type ServiceErrors = Partial<Record<keyof ServiceDraft, TranslationKey>>;

/** What is wrong with each field. */
export function validateDraft(draft: Partial<ServiceDraft>): ServiceErrors {
  const { categoryId, durationMinutes = NaN, price = NaN } = draft;
  const name = draft.name?.trim() ?? '';
  const errors: ServiceErrors = {};
  if (!name) errors.name = 'quorvane.business.service.error-name';
  else if (name.length > MAX_NAME) errors.name = 'quorvane.business.service.error-name-long';
  if (!categoryId) errors.categoryId = 'quorvane.business.service.error-category';
  if (!Number.isInteger(durationMinutes) || durationMinutes < MIN_DURATION || durationMinutes > MAX_DURATION)
    errors.durationMinutes = 'quorvane.business.service.error-duration';
  if (!(price >= 0 && price <= MAX_PRICE)) errors.price = 'quorvane.business.service.error-price';
  if ((draft.description?.trim() ?? '').length > MAX_DESCRIPTION)
    errors.description = 'quorvane.business.service.error-description';
  return errors;
}

export function isValid(errors: object): boolean {
  return Object.keys(errors).length === 0;
}

export interface ServiceGroup {
  /** Null for services whose category the company no longer has. */
  category: MyCategory | null;
  services: MyService[];
}

/** All categories in the company's order, also those without services. */
export function groupMyServices({ categories, services }: MyBusinessCatalog): ServiceGroup[] {
  const byName = [...services].sort((a, b) => a.name.localeCompare(b.name));
  const groups: ServiceGroup[] = inOrder(categories).map((category) => ({
    category,
    services: byName.filter(({ categoryId }) => categoryId === category.id),
  }));
  const others = byName.filter(({ categoryId }) => categories.every(({ id }) => id !== categoryId));
  return others.length > 0 ? [...groups, { category: null, services: others }] : groups;
}

export function inOrder(categories: readonly MyCategory[]): MyCategory[] {
  return [...categories].sort((a, b) => a.sortOrder - b.sortOrder);
}

/** What a business has set up so far. */
export function setupSteps({ categories, services, artistCount }: MyBusinessCatalog) {
  const steps = {
    categories: categories.length > 0,
    services: services.length > 0,
    artists: artistCount > 0,
  };
  return { ...steps, done: Object.values(steps).filter(Boolean).length };
}
