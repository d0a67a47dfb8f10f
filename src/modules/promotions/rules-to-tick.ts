import { weekdayOf } from '#/ui/format/calendar';

import type { Promotion, PromotionRule } from './promotion-schemas';
import { joinWindow } from './rule-window';

interface TickedBooking {
  serviceId: string;
  categoryId: string | undefined;
  date: string;
  startTime: string;
  /** The rules that it has. */
  ruleIds: readonly string[];
}

/** The rules that staff tick by hand, with their promotion's name: those that fit the booking, and what it has already. */
export function rulesToTick(promotions: readonly Promotion[], booking: TickedBooking) {
  const { serviceId, categoryId, ruleIds } = booking;
  return promotions.flatMap(({ name, active, rules }) =>
    rules.flatMap((rule) => {
      const { id, applyByDefault, target, targetId } = rule;
      if (id === null || applyByDefault) return [];
      const isMeant = targetId === (target === 'service' ? serviceId : categoryId);
      const fits = active && rule.active && isMeant && holdsAt(rule, booking);
      return fits || ruleIds.includes(id) ? { ...rule, id, name } : [];
    }),
  );
}

function holdsAt(
  { schedule, startAt, endAt, days, allDay, startTime, endTime }: PromotionRule,
  { date, startTime: time }: TickedBooking,
): boolean {
  if (schedule === 'always') return true;
  if (schedule === 'recurring') {
    return (
      days.includes(weekdayOf(date)) && (allDay || ((startTime ?? '') <= time && time < (endTime ?? '')))
    );
  }
  const at = joinWindow(date, time);
  return (startAt ?? '') <= at && at <= (endAt ?? '');
}
