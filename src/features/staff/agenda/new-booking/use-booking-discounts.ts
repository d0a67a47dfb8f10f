import { useState } from 'react';

import { type Toggles, togglesBetween, withToggles } from '#/core/toggles';
import { can, Permission, useActingCompanySession } from '#/modules/accounts';
import type { BookingStart, TickedDiscounts } from '#/modules/agenda';
import { type ClientPackage, packagesToTick } from '#/modules/clients';
import { type PromotionRule, rulesToTick } from '#/modules/promotions';
import { useToldBooking } from '#/queries/agenda/use-booking-detail';
import { useClientPackages } from '#/queries/clients/use-client-packages';
import { usePromotions } from '#/queries/promotions/use-promotions';

/** When and for what the booking will be. */
interface BookingPlace {
  serviceId: string;
  categoryId: string | undefined;
  date: string;
  startTime: string;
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
  const asked = booking.data && client && place && { ...place, clientId: client.id, packageIds, ruleIds };
  const held = asked && mayPackages ? packagesToTick(packages.data ?? [], asked) : [];
  const rules = asked && mayRules ? rulesToTick(promotions.data ?? [], asked) : [];

  /** Without what was ticked for another service or time. */
  const tickedAmong = (offered: readonly { id: string }[], ids: readonly string[]) => {
    const isKnown = (id: string) => ids.includes(id) || offered.some((one) => one.id === id);
    return togglesBetween(ids, chosenIds.filter(isKnown));
  };
  const ticked: TickedDiscounts = {
    clientPackages: tickedAmong(held, packageIds),
    promotionRules: tickedAmong(rules, ruleIds),
  };

  return {
    options: [...held.map(packageOption), ...rules.map(ruleOption)],
    chosenIds,
    toggle: (id: string) => setToggles({ ...toggles, [id]: !chosenIds.includes(id) }),
    ticked,
    isFailed: booking.isLoadingError || (mayPackages && packages.isError) || (mayRules && promotions.isError),
    refetch: () => Promise.all([booking.refetch(), packages.refetch(), promotions.refetch()]),
  };
}

/** A change of the price that is below 0 is a discount. */
const packageOption = ({ id, name, discountType, value }: ClientPackage) => ({
  id,
  name,
  change: -Math.abs(value),
  isPercent: discountType === 'percentage',
});

const ruleOption = ({ id, name, unit, kind, magnitude }: PromotionRule & { id: string; name: string }) => ({
  id,
  name,
  change: kind === 'discount' ? -magnitude : magnitude,
  isPercent: unit === 'percent',
});
