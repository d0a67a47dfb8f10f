import type { CatalogService } from '#/modules/booking-flow';

export function catalogService(id: string, changes: Partial<CatalogService> = {}): CatalogService {
  return {
    id,
    categoryId: 'hair',
    name: id,
    description: '',
    price: 30,
    effectivePrice: 30,
    durationMinutes: 45,
    multiBookingOrder: 1,
    photoBlobId: null,
    appliedPromotions: [],
    ...changes,
  };
}
