import { useT } from '#/core/texts/use-t';
import type { DaySummary } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { formatDuration } from '#/ui/format/format-duration';
import { AppText } from '#/ui/kit/app-text';

interface NextBookingCardProps {
  next: NonNullable<DaySummary['next']>;
  serviceName: string | null;
  /** Left out where all bookings are the person's own. */
  artistName?: string;
  onOpen: () => void;
}

/** Whom somebody serves now, or will serve next. */
export function NextBookingCard({ next, serviceName, artistName, onOpen }: NextBookingCardProps) {
  const t = useT();
  const { booking, startsIn, inProgress } = next;
  const title = inProgress ? 'quorvane.agenda.summary.now' : 'quorvane.agenda.summary.next';
  const artist = artistName && t('quorvane.agenda.summary.with-artist', { name: artistName });
  return (
    <BusinessCard rows>
      <BusinessRow
        title={t(title, { time: booking.startTime })}
        subtitle={[booking.clientName, serviceName, artist].filter(Boolean).join(' · ')}
        right={
          inProgress ? undefined : (
            <AppText bold tone="secondary">
              {t('quorvane.agenda.summary.starts-in', { duration: formatDuration(startsIn, t) })}
            </AppText>
          )
        }
        onPress={onOpen}
        testID="today-next"
      />
    </BusinessCard>
  );
}
