import type { Language } from '#/core/texts/language';
import { t } from '#/core/texts/t';
import type { PackageTemplate } from '#/modules/clients';
import { percentText } from '#/ui/format/percent-text';

const NO_BREAK_SPACE = '\u00a0';

/**
 * What a package gives, and for how long; `anyDuration` says that its days are chosen later. A line ends between two
 * terms, not within «Días: 30».
 */
export function packageTerms(
  template: PackageTemplate,
  money: (amount: number) => string,
  language: Language,
  anyDuration?: string,
): string {
  const { maxServices, discountType, value: discount, durationDays } = template;
  const terms = [
    maxServices === null
      ? t('quorvane.clients.package.unlimited')
      : t('quorvane.clients.package.services', { n: maxServices }),
    discountType === 'percentage'
      ? t('quorvane.clients.package.percent-off', { n: percentText(Math.abs(discount), language) })
      : t('quorvane.clients.package.amount-off', { amount: money(Math.abs(discount)) }),
    durationDays ? t('quorvane.clients.package.days', { n: durationDays }) : anyDuration,
  ];
  return terms.flatMap((term) => term?.replaceAll(' ', NO_BREAK_SPACE) ?? []).join(' · ');
}
