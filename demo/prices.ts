import type { Company, Offer, Promotion } from './records';

/** What a service costs on a day, after the promotions of that day, or those of them that were chosen. */
export function priceOn(
  { promotions }: Company,
  { serviceId, price }: Offer,
  date: string,
  chosenIds?: readonly string[],
) {
  let effectivePrice = price;
  const appliedPromotions = promotions
    .filter(
      ({ id, serviceIds, validUntil }) =>
        serviceIds.includes(serviceId) &&
        (!validUntil || date <= validUntil) &&
        (!chosenIds || chosenIds.includes(id)),
    )
    .map(({ serviceIds: _, id: promotionId, ...promotion }) => {
      const before = effectivePrice;
      effectivePrice = discount(before, promotion);
      return { promotionId, ...promotion, delta: effectivePrice - before };
    });
  return { price, effectivePrice, appliedPromotions };
}

function discount(price: number, { discountType, value }: Pick<Promotion, 'discountType' | 'value'>): number {
  return Math.max(0, discountType === 0 ? (price * (100 - value)) / 100 : price - value);
}
