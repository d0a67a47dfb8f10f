import type { Commission, Company, Employee } from './records';

/** What an artist gets for a service; null for nothing. */
export function commissionOf(artist: Employee | undefined, serviceId: string): Commission | null {
  const own = artist?.commissions?.[serviceId];
  if (own !== undefined) return own;
  return artist?.commissionPercent ? { value: artist.commissionPercent, type: 0 } : null;
}

/** What every artist begins with for a service that is new to them. */
export function firstCommission({ defaultCommissionPercentage: value }: Company): Commission | null {
  return value === null ? null : { value, type: 0 };
}

/** Of a price in cents. */
export function commissionOn(price: number, commission: Commission | null): number {
  if (!commission) return 0;
  return Math.round(commission.type === 1 ? commission.value * 100 : (price * commission.value) / 100);
}
