import type { PromotionRule } from '#/modules/promotions';

/** Those that a rule begins with. */
export const FIRST_HOURS = { startTime: '09:00', endTime: '18:00' };

/** The rule with the hours that are shown for it where it has none of its own. */
export function withHours(rule: PromotionRule): PromotionRule {
  if (rule.schedule !== 'recurring' || rule.allDay) return rule;
  const { startTime, endTime } = rule;
  return {
    ...rule,
    startTime: startTime ?? FIRST_HOURS.startTime,
    endTime: endTime ?? FIRST_HOURS.endTime,
  };
}
