import { useState } from 'react';

import { type Toggles, togglesBetween, withToggles } from '#/core/toggles';
import { useToldBooking } from '#/features/agenda/booking/use-booking-detail';
import { useClientPackages } from '#/features/discounts/use-client-packages';
import { usePromotions } from '#/features/discounts/use-promotions';
import { can, Permission, useActingCompanySession } from '#/modules/accounts';
import type { BookingStart, TickedDiscounts } from '#/modules/agenda';
import { packagesToTick } from '#/modules/clients';
import { rulesToTick } from '#/modules/promotions';

/** When and for what the booking will be. */
interface BookingPlace {
  serviceId: string;
  categoryId: string | undefined;
  date: string;
  startTime: string;
}

/** A package or a rule of a promotion. */
export interface DiscountOption {
  id: string;
  name: string;
  unit: 'percent' | 'amount';
  /** Below 0 for a discount. */
  value: number;
}

/**
 * What staff tick by hand on a booking that there is: the client's packages, and rules of promotions. What nobody has
 * touched follows the booking.
 */
export function useBookingDiscounts(
  companyId: string,
  { client, edit }: BookingStart,
  place: BookingPlace | null,
) {
  const session = useActingCompanySession();
  const mayRead = (right: Permission) => edit !== undefined && can(session, companyId, right);
  const mayPackages = mayRead(Permission.ClientPackagesRead);
  const mayRules = mayRead(Permission.PromotionsRead);
  const booking = useToldBooking(companyId, edit?.bookingId ?? '', mayPackages || mayRules);
  const packages = useClientPackages(companyId, mayPackages);
  const promotions = usePromotions(companyId, mayRules);
  const [toggles, setToggles] = useState<Toggles>({});

  const { clientPackageIds: packageIds = [], promotionRuleIds: ruleIds = [] } = booking.data ?? {};
  const chosenIds = withToggles([...packageIds, ...ruleIds], toggles);
  let heldPackages: DiscountOption[] = [];
  let rules: DiscountOption[] = [];
  if (booking.data && client && place) {
    const held = mayPackages ? (packages.data ?? []) : [];
    heldPackages = packagesToTick(held, { ...place, clientId: client.id, packageIds }).map(
      ({ id, name, discountType, value }) => ({
        ...{ id, name, value: -Math.abs(value) },
        unit: discountType === 'percentage' ? 'percent' : 'amount',
      }),
    );
    const offered = mayRules ? (promotions.data ?? []) : [];
    rules = rulesToTick(offered, { ...place, ruleIds }).map(({ id, name, unit, kind, magnitude }) => ({
      ...{ id, name, unit },
      value: kind === 'discount' ? -magnitude : magnitude,
    }));
  }

  /** Without what was ticked for another service or time. */
  const tickedAmong = (options: readonly DiscountOption[], ids: readonly string[]) =>
    togglesBetween(
      ids,
      chosenIds.filter((id) => ids.includes(id) || options.some((option) => option.id === id)),
    );
  const ticked: TickedDiscounts = {
    clientPackages: tickedAmong(heldPackages, packageIds),
    promotionRules: tickedAmong(rules, ruleIds),
  };

  return {
    options: [...heldPackages, ...rules],
    chosenIds,
    toggle: (id: string) => setToggles({ ...toggles, [id]: !chosenIds.includes(id) }),
    ticked,
    isFailed: booking.isLoadingError || packages.isError || promotions.isError,
    refetch: () => Promise.all([booking.refetch(), packages.refetch(), promotions.refetch()]),
  };
}
