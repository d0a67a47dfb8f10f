import { useT } from '#/core/texts/use-t';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { percentText } from '#/ui/format/percent-text';
import { formatPrice } from '#/ui/format/price';
import { CheckChips } from '#/ui/kit/check-chips';

import type { NewBookingForm } from './use-new-booking';

/** What staff tick by hand to lower the price, where there is any of it. */
export function DiscountChoice({
  discounts,
  currency,
}: {
  discounts: NewBookingForm['discounts'];
  currency: string;
}) {
  const t = useT();
  const { options, chosenIds, toggle, isFailed, refetch } = discounts;
  if (options.length === 0 && !isFailed) return null;
  const label = t('quorvane.agenda.discounts');
  return (
    <>
      <SectionTitle title={label} />
      {isFailed && <FailedRead onRetry={refetch} />}
      <CheckChips
        label={label}
        options={options.map(({ id, name, unit, value }) => {
          const size = Math.abs(value);
          const change = unit === 'percent' ? `${percentText(size)} %` : formatPrice(size, currency);
          return { value: id, label: `${name} · ${value < 0 ? '−' : '+'}${change}` };
        })}
        values={chosenIds}
        onToggle={toggle}
        testID="new-booking-discount"
      />
    </>
  );
}
