import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import type { DaySummary, DayTimeline } from '#/modules/agenda';

import { DayFigures } from './day-figures';
import { DayNotices } from './day-notices';
import { NextBookingCard } from './next-booking-card';

interface DayOverviewProps {
  summary: DaySummary;
  timeline: DayTimeline;
  artistName: (employeeId: string) => string | null;
  serviceName: (serviceId: string) => string | null;
  /** All bookings are the person's own. */
  isMine: boolean;
  /** The person may see nobody else's. */
  ownOnly: boolean;
}

/** The day in figures, who comes next, and what to know of the hours ahead. */
export function DayOverview(props: DayOverviewProps) {
  const { summary, timeline, serviceName, isMine, ownOnly } = props;
  const { next, notices, occupancy } = summary;
  const t = useT();
  const router = useRouter();
  const artistName = (id: string) => props.artistName(id) ?? t('quorvane.agenda.artist');
  return (
    <>
      <DayFigures
        title={t(isMine ? 'quorvane.agenda.dashboard.my-day' : 'quorvane.agenda.dashboard.today')}
        timeline={timeline}
        occupancy={occupancy}
      />
      {next && (
        <NextBookingCard
          next={next}
          serviceName={serviceName(next.booking.serviceId)}
          artistName={isMine ? undefined : artistName(next.booking.employeeId)}
          onOpen={() => router.push({ pathname: '/agenda-booking', params: { id: next.booking.id } })}
        />
      )}
      {notices.length > 0 && (
        <DayNotices
          title={t(ownOnly ? 'quorvane.agenda.summary.free-title' : 'quorvane.agenda.summary.notices')}
          notices={notices}
          artistName={artistName}
        />
      )}
    </>
  );
}
