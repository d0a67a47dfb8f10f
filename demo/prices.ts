import type { Company, Offer, Promotion } from './records';

/** What a service costs on a day, after the promotions of that day. */
export function priceOn({ promotions }: Company, { serviceId, price }: Offer, date: string) {
  const applied = promotions.filter(
    ({ serviceIds, validUntil }) => serviceIds.includes(serviceId) && (!validUntil || date <= validUntil),
  );
  return {
    price,
    effectivePrice: applied.reduce(discount, price),
    appliedPromotions: applied.map(({ id, name, discountType, value, validUntil }) => ({
      promotionId: id,
      name,
      discountType,
      value,
      validUntil,
    })),
  };
}

function discount(price: number, { discountType, value }: Promotion): number {
  return Math.max(0, discountType === 0 ? (price * (100 - value)) / 100 : price - value);
}
