import { weekdayOf } from '../src/ui/format/calendar';

import type { Company, Offer, Promotion } from './records';

type Rule = Promotion['rules'][number];

interface Moment {
  /** YYYY-MM-DD */
  date: string;
  /** HH:MM */
  time: string;
}

/**
 * What a service costs at a time, after the promotions of that time, or those of them whose rules were chosen. Of each
 * promotion the first rule counts that fits.
 */
export function priceAt(
  { promotions, services }: Company,
  { serviceId, price }: Pick<Offer, 'serviceId' | 'price'>,
  moment: Moment,
  chosenRuleIds?: readonly string[],
) {
  const categoryId = services.find(({ id }) => id === serviceId)?.categoryId;
  const doesFit = (rule: Rule) =>
    rule.status === 0 &&
    rule.targetId === (rule.targetType === 0 ? categoryId : serviceId) &&
    (chosenRuleIds ? chosenRuleIds.includes(rule.id) : rule.isInclude) &&
    holdsAt(rule, moment);

  let effectivePrice = price;
  const appliedPromotions = promotions.flatMap(({ id: promotionId, name, status, rules }) => {
    const rule = status === 0 && rules.find(doesFit);
    if (!rule) return [];
    const { id: promotionRuleId, discountType, value, scheduleMode, endAt } = rule;
    const before = effectivePrice;
    effectivePrice = priceAfter(before, rule);
    const validUntil = scheduleMode === 0 ? endAt : null;
    const terms = { discountType, value: Math.abs(value), validUntil };
    return [{ promotionId, promotionRuleId, name, ...terms, delta: effectivePrice - before }];
  });
  return { price, effectivePrice, appliedPromotions };
}

/** A discount's value is below 0. */
export function priceAfter(
  price: number,
  { discountType, value }: Pick<Rule, 'discountType' | 'value'>,
): number {
  return Math.max(0, price + (discountType === 0 ? (price * value) / 100 : value));
}

function holdsAt(rule: Rule, { date, time }: Moment): boolean {
  const { scheduleMode, startAt, endAt, daysOfWeek, allDay, startTime, endTime } = rule;
  const [at, clock] = [`${date}T${time}:00`, `${time}:00`];
  if (scheduleMode === 0) return startAt! <= at && at <= endAt!;
  if (scheduleMode === 2) return true;
  return daysOfWeek.includes(weekdayOf(date)) && (allDay || (startTime! <= clock && clock < endTime!));
}
