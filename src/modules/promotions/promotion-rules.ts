import { InvalidPromotionError, type PromotionProblem } from './invalid-promotion-error';
import type { Promotion, PromotionDraft, PromotionRule } from './promotion-schemas';
import { splitWindow } from './rule-window';

/** Of a name and of a description in any language. */
export const PROMOTION_NAME_MAX = 200;
export const PROMOTION_DESCRIPTION_MAX = 500;

export const NEW_PROMOTION: PromotionDraft = { name: '', description: '', active: true, rules: [] };

export function emptyRule(): PromotionRule {
  return {
    id: null,
    target: 'category',
    targetId: '',
    schedule: 'always',
    startAt: null,
    endAt: null,
    days: [],
    allDay: true,
    startTime: null,
    endTime: null,
    kind: 'discount',
    unit: 'percent',
    magnitude: 0,
    active: true,
    applyByDefault: true,
  };
}

/** Without what belongs to a schedule that the rule doesn't have. */
export function normalizeRule(rule: PromotionRule): PromotionRule {
  const isFixed = rule.schedule === 'fixed';
  const isRecurring = rule.schedule === 'recurring';
  const hasHours = isRecurring && !rule.allDay;
  return {
    ...rule,
    startAt: isFixed ? rule.startAt : null,
    endAt: isFixed ? rule.endAt : null,
    days: isRecurring ? [...rule.days].sort((a, b) => a - b) : [],
    allDay: isRecurring && rule.allDay,
    startTime: hasHours ? rule.startTime : null,
    endTime: hasHours ? rule.endTime : null,
  };
}

/** Why a rule can't be saved. */
export function ruleProblem(rule: PromotionRule): PromotionProblem | null {
  if (!rule.targetId) return 'target';
  if (!(rule.magnitude > 0)) return 'value';
  if (rule.unit === 'percent' && rule.kind === 'discount' && rule.magnitude > 100) return 'percent';
  if (rule.schedule === 'recurring' && rule.days.length === 0) return 'days';
  const hasHours = rule.schedule === 'recurring' && !rule.allDay;
  if (hasHours && !(rule.startTime && rule.endTime)) return 'hours';
  if (rule.schedule === 'fixed' && !(rule.startAt && rule.endAt)) return 'window';
  return rangeProblem(rule);
}

/** What is in the wrong order. Nothing is, while one end is missing. */
export function rangeProblem(rule: PromotionRule): PromotionProblem | null {
  const { schedule, startAt, endAt, startTime, endTime } = rule;
  if (schedule === 'fixed' && startAt && endAt) {
    const [first, last] = [splitWindow(startAt), splitWindow(endAt)];
    if (last.date < first.date) return 'window-day';
    return last.date === first.date && last.time <= first.time ? 'window-time' : null;
  }
  const hasHours = schedule === 'recurring' && !rule.allDay && startTime && endTime;
  return hasHours && startTime >= endTime ? 'hours' : null;
}

/** What is sent of a draft; throws when it can't be. */
export function promotionInput({ name, description, active, rules }: PromotionDraft): PromotionDraft {
  const trimmedName = name.trim();
  if (!trimmedName) throw new InvalidPromotionError('name');
  if (rules.length === 0) throw new InvalidPromotionError('rules');
  const [problem] = rules.flatMap((rule) => ruleProblem(rule) ?? []);
  if (problem) throw new InvalidPromotionError(problem);
  return {
    name: trimmedName.slice(0, PROMOTION_NAME_MAX),
    description: description.trim().slice(0, PROMOTION_DESCRIPTION_MAX),
    active,
    rules: rules.map(normalizeRule),
  };
}

export function sortPromotions(promotions: readonly Promotion[]): Promotion[] {
  return [...promotions].sort((a, b) => a.name.localeCompare(b.name));
}
