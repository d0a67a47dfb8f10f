import { InvalidPromotionError } from './invalid-promotion-error';
import { normalizeRule } from './promotion-rules';
import type { PromotionRule } from './promotion-schemas';

/**
 * The newest rules with what a form has changed in the former ones. Since each save gives them new ids, a rule is told
 * by what it says: one that somebody else has changed too isn't found any more.
 */
export function mergeRules(
  newest: PromotionRule[],
  former: readonly PromotionRule[],
  chosen: readonly PromotionRule[],
): PromotionRule[] {
  // It may be saved already, by a try whose answer was lost.
  if (newest.map(textOf).join() === chosen.map(textOf).join()) return newest;
  const merged = [...newest];
  for (const rule of former) {
    const changed = chosen.find(({ id }) => id === rule.id);
    if (changed && textOf(changed) === textOf(rule)) continue;
    const index = merged.findIndex((other) => textOf(other) === textOf(rule));
    if (index === -1) throw new InvalidPromotionError('rule-changed');
    merged.splice(index, 1, ...(changed ? [changed] : []));
  }
  return [...merged, ...chosen.filter(({ id }) => id === null)];
}

function textOf(rule: PromotionRule): string {
  return JSON.stringify({ ...normalizeRule(rule), id: null });
}
