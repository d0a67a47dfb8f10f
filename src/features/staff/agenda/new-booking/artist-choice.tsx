import { useT } from '#/core/texts/use-t';
import { ArtistChips } from '#/features/staff/agenda/artist-chips';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';

import type { NewBookingForm } from './use-new-booking';

export function ArtistChoice({ form }: { form: NewBookingForm }) {
  const t = useT();
  const { catalog } = form;
  const label = t('quorvane.agenda.field.artist');
  return (
    <>
      <SectionTitle title={label} />
      {catalog.isPending && <Loading />}
      {catalog.isError && <FailedRead onRetry={catalog.refetch} />}
      {catalog.data && form.artists.length === 0 && (
        <BusinessCard>
          <AppText tone="secondary">{t('quorvane.staff-waitlist.add.no-services')}</AppText>
        </BusinessCard>
      )}
      <ArtistChips
        label={label}
        artists={form.artists}
        value={form.employeeId}
        onChange={form.chooseEmployee}
        testID="new-booking-artist"
      />
    </>
  );
}
