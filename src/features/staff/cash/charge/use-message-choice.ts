import { useState } from 'react';

import { toggleSelection } from '#/core/toggle-selection';
import { useChargeMessages } from '#/features/staff/cash/data/use-charge-messages';
import type { AgendaBooking } from '#/modules/agenda';
import { bookingsToComplete, type ChargeMessage } from '#/modules/cash';

export interface MessageChoice {
  /** What may go out to the client once the services are completed. */
  offered: readonly ChargeMessage[];
  chosenIds: readonly string[];
  toggle: (id: string) => void;
  /** They are still being read, and that hasn't failed yet. */
  isPending: boolean;
  /** There may be some, which nobody could read. */
  isFailed: boolean;
  refetch: () => unknown;
}

export function useMessageChoice(companyId: string, bookings: readonly AgendaBooking[]): MessageChoice {
  const toComplete = bookingsToComplete(bookings);
  const messages = useChargeMessages(
    companyId,
    toComplete.map(({ serviceId }) => serviceId),
  );
  const [chosen, setChosen] = useState<readonly string[] | null>(null);
  const all = toComplete.length > 0 ? (messages.data ?? []) : [];
  // A template may be bound to several of the services: its name tells.
  const offered = all
    .filter(({ templateName }, at) => all.findIndex((other) => other.templateName === templateName) === at)
    .map((message) => ({
      ...message,
      defaultSelect: all.some((other) => other.templateName === message.templateName && other.defaultSelect),
    }));
  const chosenIds = chosen ?? offered.filter(({ defaultSelect }) => defaultSelect).map(({ id }) => id);
  return {
    offered,
    chosenIds,
    toggle: (id) => setChosen(toggleSelection(chosenIds, id)),
    isPending: (messages.isPending || messages.isPlaceholderData) && messages.failureCount === 0,
    isFailed: toComplete.length > 0 && messages.isLoadingError,
    refetch: messages.refetch,
  };
}
