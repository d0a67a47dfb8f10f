import { memo } from 'react';
import { type DimensionValue, StyleSheet, type ViewStyle } from 'react-native';

import { bookingStatusIcon, withStatusIcon } from '#/features/staff/agenda/data/booking-status-icon';
import type { TimelineBlock } from '#/modules/agenda';
import { Pressable } from '#/ui/kit/pressable';
import type { Palette } from '#/ui/theme/palette';
import { spacing } from '#/ui/theme/scales';

import { BlockLines } from './block-lines';

interface BookingBlockProps extends Omit<TimelineBlock, 'column' | 'start' | 'end' | 'visitSize'> {
  top: DimensionValue;
  bottom: DimensionValue;
  /** The artist's. */
  color: string;
  serviceName: string | null;
  /** Null where the column says it. */
  artistName: string | null;
  statusLabel: string;
  /** Null while nothing has been paid. */
  chargedLabel: string | null;
  /** For one of several services of a visit. */
  visitLabel: string | null;
  colors: Palette;
  onOpen: (bookingId: string) => void;
}

const CORNER = 6;

/**
 * There may be a hundred of them: each is drawn again only when something of its own changes, and what they share is
 * handed to them.
 */
export const BookingBlock = memo(function BookingBlock(props: BookingBlockProps) {
  const { booking, lane, lanes, joinsPrevious, joinsNext, top, bottom, color, colors, onOpen } = props;
  const { serviceName, artistName, statusLabel, chargedLabel, visitLabel } = props;
  const { id, clientName, startTime, endTime, status } = booking;
  const isCancelled = status === 'cancelled';
  const time = `${startTime} – ${endTime}`;
  const label = [time, clientName, serviceName, artistName, statusLabel, chargedLabel, visitLabel];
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
          backgroundColor: colors.calendar.status[status === 'no-show' ? 'noShow' : status],
        },
        isCancelled && styles.cancelled,
      ]}
    >
      <BlockLines
        client={withStatusIcon(clientName, bookingStatusIcon(status, chargedLabel !== null))}
        isStruck={isCancelled}
        linkColor={visitLabel && color}
        colors={colors}
        others={[serviceName, statusLabel, time].filter((line) => line !== null)}
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  block: {
    position: 'absolute',
    minWidth: 0,
    minHeight: 14,
    marginRight: 2,
    overflow: 'hidden',
    // A line without room for its whole height goes into a second column, out of sight.
    flexWrap: 'wrap',
    paddingLeft: spacing.xs,
    borderRadius: 0,
    borderLeftWidth: 3,
    // Spares browsers a third of the work while people zoom.
    ...({ contain: 'strict' } as ViewStyle),
  },
  cancelled: { opacity: 0.6 },
});
