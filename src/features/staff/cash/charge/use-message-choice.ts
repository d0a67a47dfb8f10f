import { useState } from 'react';

import { toggleSelection } from '#/core/toggle-selection';
import { useChargeMessages } from '#/features/staff/cash/data/use-charge-messages';
import type { AgendaBooking } from '#/modules/agenda';
import { bookingsToComplete, type ChargeMessage } from '#/modules/cash';

export interface MessageChoice {
  /** What may go out to the client once the services are completed, each template once. */
  offered: readonly ChargeMessage[];
  chosen: readonly ChargeMessage[];
  toggle: (templateName: string) => void;
  /** They are still being read, and that hasn't failed yet. */
  isPending: boolean;
  /** There may be some, which nobody could read. */
  isFailed: boolean;
  refetch: () => unknown;
}

export function useMessageChoice(companyId: string, bookings: readonly AgendaBooking[]): MessageChoice {
  const serviceIds = bookingsToComplete(bookings).map(({ serviceId }) => serviceId);
  const messages = useChargeMessages(companyId, serviceIds);
  const [chosenNames, setChosenNames] = useState<readonly string[] | null>(null);

  const all = (messages.data ?? []).filter(({ serviceId }) => serviceIds.includes(serviceId));
  // A template may be bound to several of the services: its name tells.
  const offered = all.filter(
    ({ templateName }, at) => all.findIndex((other) => other.templateName === templateName) === at,
  );
  const names =
    chosenNames ?? all.filter(({ defaultSelect }) => defaultSelect).map(({ templateName }) => templateName);
  return {
    offered,
    chosen: offered.filter(({ templateName }) => names.includes(templateName)),
    toggle: (templateName) => setChosenNames(toggleSelection(names, templateName)),
    isPending: (messages.isPending || messages.isPlaceholderData) && messages.failureCount === 0,
    isFailed: serviceIds.length > 0 && messages.isLoadingError,
    refetch: messages.refetch,
  };
}
