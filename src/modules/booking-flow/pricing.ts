import type { BookingDraftItem } from './booking-draft';
import type { ServicePriceQuote } from './booking-schemas';
import type { AppliedPromotion } from './catalog-schemas';
import type { EmployeeOption } from './employees-for';

export interface ItemPricing {
  /** Before promotions. */
  price: number;
  effectivePrice: number;
  promotions: AppliedPromotion[];
  /** No artist is chosen, and they ask different prices: this is the lowest. */
  from: boolean;
}

export interface TotalPricing {
  /** Before promotions. */
  price: number;
  effectivePrice: number;
  /** The price of one item at least is its lowest. */
  from: boolean;
  hasPromo: boolean;
}

/** The artist whose price stands for the item: the chosen one, else the first who asks the least. */
export function pricingEmployee(
  { employee }: BookingDraftItem,
  employees: readonly EmployeeOption[],
): EmployeeOption | null {
  if (employee) return employee;
  const lowest = Math.min(...employees.map(({ price }) => price));
  return employees.find(({ price }) => price === lowest) ?? null;
}

export function hasPriceRange({ employee }: BookingDraftItem, employees: readonly EmployeeOption[]): boolean {
  return employee === null && new Set(employees.map(({ price }) => price)).size > 1;
}

/**
 * The quote may be missing, or still be the one for the artist or the day chosen before: it counts only when it begins
 * at the artist's price and its promotions reach the day. So do the service's own terms, which are those of today.
 */
export function itemPricing(
  item: BookingDraftItem,
  employees: readonly EmployeeOption[],
  quote: ServicePriceQuote | undefined,
  date: string | null,
): ItemPricing {
  const price = pricingEmployee(item, employees)?.price ?? quote?.price ?? item.service.price;
  const reachesDay = ({ validUntil }: AppliedPromotion) =>
    !date || !validUntil || validUntil.slice(0, 10) >= date;
  const terms = [quote, item.service].find(
    (candidate) => candidate?.price === price && candidate.appliedPromotions.every(reachesDay),
  );
  return {
    price,
    effectivePrice: terms?.effectivePrice ?? price,
    promotions: terms?.appliedPromotions ?? [],
    from: hasPriceRange(item, employees),
  };
}

export function totalPricing(items: readonly ItemPricing[]): TotalPricing {
  return {
    price: items.reduce((sum, { price }) => sum + price, 0),
    effectivePrice: items.reduce((sum, { effectivePrice }) => sum + effectivePrice, 0),
    from: items.some(({ from }) => from),
    hasPromo: items.some(({ price, effectivePrice }) => effectivePrice < price),
  };
}
