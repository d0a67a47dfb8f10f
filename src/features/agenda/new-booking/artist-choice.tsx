import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { SectionTitle } from '#/ui/business/section-title';
import { Chip } from '#/ui/kit/chip';
import { Loading } from '#/ui/kit/loading';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

import { FailedRead } from '#/ui/business/failed-read';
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
      <SideScroller role="radiogroup" aria-label={label} contentContainerStyle={styles.chips}>
        {form.artists.map(({ id, name, color }) => (
          <Chip
            key={id}
            role="radio"
            label={name ?? t('quorvane.agenda.artist')}
            color={color}
            selected={id === form.employeeId}
            onPress={() => form.chooseEmployee(id)}
            testID={`new-booking-artist-${id}`}
          />
        ))}
      </SideScroller>
    </>
  );
}

// Room for the focus ring, which the scroller would cut off.
const styles = StyleSheet.create({ chips: { gap: spacing.sm, padding: 3 } });
