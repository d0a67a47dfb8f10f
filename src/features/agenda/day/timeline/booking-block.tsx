import { memo } from 'react';
import type { DimensionValue, ViewStyle } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { bookingStatusIcon, withStatusIcon } from '#/features/agenda/data/booking-status-icon';
import type { TimelineBlock } from '#/modules/agenda';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { BlockLines } from './block-lines';

interface BookingBlockProps extends Omit<TimelineBlock, 'column' | 'start' | 'end'> {
  top: DimensionValue;
  bottom: DimensionValue;
  /** The artist's. */
  color: string;
  serviceName: string | null;
  isCharged: boolean;
  onOpen: (bookingId: string) => void;
}

const CORNER = 6;

/** There may be a hundred of them: each is drawn again only when something of its own changes. */
export const BookingBlock = memo(function BookingBlock(props: BookingBlockProps) {
  const { booking, lane, lanes, visitSize, joinsPrevious, joinsNext } = props;
  const { top, bottom, color, serviceName, isCharged, onOpen } = props;
  const { id, clientName, startTime, endTime, status } = booking;
  const t = useT();
  const styles = useStyles();
  const { calendar } = useColors();
  const isCancelled = status === 'cancelled';
  const statusLabel = t(`quorvane.agenda.status.${status}`);
  const time = `${startTime} – ${endTime}`;
  const label = [
    time,
    clientName,
    serviceName,
    statusLabel,
    isCharged && t('quorvane.agenda.charge.has-charge'),
    visitSize > 1 && t('quorvane.agenda.visit-services', { n: visitSize }),
  ];
  return (
    <Pressable
      aria-label={label.filter(Boolean).join(', ')}
      onPress={() => onOpen(id)}
      testID={`agenda-block-${id}`}
      style={[
        styles.block,
        {
          top,
          bottom,
          left: `${(lane / lanes) * 100}%`,
          right: `${(1 - (lane + 1) / lanes) * 100}%`,
          marginTop: joinsPrevious ? 0 : 1,
          marginBottom: joinsNext ? 0 : 1,
          borderTopStartRadius: joinsPrevious ? 0 : CORNER,
          borderTopEndRadius: joinsPrevious ? 0 : CORNER,
          borderBottomStartRadius: joinsNext ? 0 : CORNER,
          borderBottomEndRadius: joinsNext ? 0 : CORNER,
          borderLeftColor: color,
          backgroundColor: calendar.status[status === 'no-show' ? 'noShow' : status],
        },
        isCancelled && styles.cancelled,
      ]}
    >
      <BlockLines
        client={withStatusIcon(clientName, bookingStatusIcon(status, isCharged))}
        isStruck={isCancelled}
        linkColor={visitSize > 1 ? color : null}
        others={[serviceName, statusLabel, time].filter((line) => line !== null)}
      />
    </Pressable>
  );
});

const useStyles = makeStyles(() => ({
  block: {
    position: 'absolute',
    minWidth: 0,
    minHeight: 14,
    marginRight: 2,
    overflow: 'hidden',
    // A line without room for its whole height goes into a second column, out of sight.
    flexWrap: 'wrap',
    paddingLeft: 4,
    borderRadius: 0,
    borderLeftWidth: 3,
    // Spares browsers a third of the work while people zoom.
    ...({ contain: 'strict' } as ViewStyle),
  },
  cancelled: { opacity: 0.6 },
}));
