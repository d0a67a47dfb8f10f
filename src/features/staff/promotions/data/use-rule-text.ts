import { useLanguage, useT } from '#/core/texts/use-t';
import { type PromotionRule, splitWindow } from '#/modules/promotions';
import { useMoney } from '#/queries/company-settings/use-money';
import { noonOf, shiftDate, WEEK_ORDER } from '#/ui/format/calendar';
import { shortDate } from '#/ui/format/date-labels';
import { formatPercent } from '#/ui/format/percent-text';
import { writeInstant } from '#/ui/format/write-instant';

import type { PromotionTargets } from './use-promotion-targets';

const ANY_SUNDAY = '2023-01-01';
const MISSING = '—';

/** Tells a rule in a line: what it does to which price, and when. */
export function useRuleText(companyId: string, targets: PromotionTargets) {
  const t = useT();
  const language = useLanguage();
  const { money } = useMoney(companyId);

  /** From 0 (Sunday): «L» or «lun» for a Monday. */
  const weekday = (day: number, width: 'short' | 'narrow') => {
    const name = writeInstant(noonOf(shiftDate(ANY_SUNDAY, day)), language, { weekday: width });
    return width === 'narrow' ? name.toLocaleUpperCase(language) : name.replace('.', '');
  };

  const boundText = (bound: string | null) => {
    if (!bound) return MISSING;
    const { date, time } = splitWindow(bound);
    return `${shortDate(date, language)} ${time}`;
  };

  const windowText = (rule: PromotionRule) => {
    const { schedule, startAt, endAt, days, allDay, startTime, endTime } = rule;
    if (schedule === 'always') return t('quorvane.promotions.always');
    if (schedule === 'fixed') {
      return t('quorvane.promotions.window-fixed', { from: boundText(startAt), to: boundText(endAt) });
    }
    const names = WEEK_ORDER.filter((day) => days.includes(day)).map((day) => weekday(day, 'short'));
    const hours = allDay ? t('quorvane.promotions.all-day') : `${startTime ?? MISSING}–${endTime ?? MISSING}`;
    return `${names.join(' ') || MISSING} · ${hours}`;
  };

  const title = ({ target, targetId, kind, unit, magnitude }: PromotionRule) => {
    const options = target === 'service' ? targets.services : targets.categories;
    const name = options.find(({ id }) => id === targetId)?.name ?? MISSING;
    const change = unit === 'percent' ? formatPercent(magnitude, language) : money(magnitude);
    return `${t(`quorvane.promotions.target-${target}`)} ${name} · ${kind === 'discount' ? '−' : '+'}${change}`;
  };

  return { weekday, windowText, title };
}

export type RuleText = ReturnType<typeof useRuleText>;
