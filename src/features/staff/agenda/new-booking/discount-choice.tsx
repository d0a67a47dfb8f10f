import { useLanguage, useT } from '#/core/texts/use-t';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { formatPercent } from '#/ui/format/percent-text';
import { formatPrice } from '#/ui/format/price';
import { CheckChips } from '#/ui/kit/check-chips';

import type { NewBookingForm } from './use-new-booking';

/** What staff tick by hand to change the price, where there is any of it. */
export function DiscountChoice({ form, currency }: { form: NewBookingForm; currency: string }) {
  const t = useT();
  const language = useLanguage();
  const { options, chosenIds, toggle, isFailed, refetch } = form.discounts;
  if (options.length === 0 && !isFailed) return null;
  const label = t('quorvane.agenda.discounts');
  return (
    <>
      <SectionTitle title={label} />
      {isFailed && <FailedRead onRetry={refetch} />}
      <CheckChips
        label={label}
        options={options.map(({ id, name, change, isPercent }) => {
          const size = Math.abs(change);
          const text = isPercent ? formatPercent(size, language) : formatPrice(size, currency);
          return { value: id, label: `${name} · ${change < 0 ? '−' : '+'}${text}` };
        })}
        values={chosenIds}
        onToggle={toggle}
        testID="new-booking-discount"
      />
    </>
  );
}
