import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { SectionTitle } from '#/ui/business/section-title';
import { formatPrice } from '#/ui/format/price';
import { formatDuration } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';

import type { NewBookingForm } from './use-new-booking';

/** What the chosen artist does, at their own price and in their own time. */
export function ServiceChoice({ form, currency }: { form: NewBookingForm; currency: string }) {
  const t = useT();
  const label = t('quorvane.agenda.field.service');
  return (
    <>
      <SectionTitle title={label} />
      {form.services.length === 0 ? (
        <BusinessCard>
          <AppText tone="secondary">{t('quorvane.agenda.new.no-services')}</AppText>
        </BusinessCard>
      ) : (
        <BusinessCard rows role="radiogroup" aria-label={label}>
          {form.services.map(({ serviceId, name, durationMinutes, price }) => (
            <BusinessRow
              key={serviceId}
              role="radio"
              selected={serviceId === form.serviceId}
              title={name}
              subtitle={`${formatDuration(durationMinutes)} · ${formatPrice(price, currency)}`}
              onPress={() => form.chooseService(serviceId)}
              testID={`new-booking-service-${serviceId}`}
            />
          ))}
        </BusinessCard>
      )}
    </>
  );
}
