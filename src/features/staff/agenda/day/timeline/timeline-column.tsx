import { type GestureResponderEvent, type NativeTouchEvent, Platform, StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { useT } from '#/core/texts/use-t';
import type { DayTimeline, TimelineBand } from '#/modules/agenda';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { AbsenceBand } from './absence-band';
import { BookingBlock } from './booking-block';
import { placeOn } from './placement';
import { EDGE } from './use-zoom';

export interface ColumnActions {
  onOpenBooking: (bookingId: string) => void;
  /** Without it, free time can't be tapped. */
  onPressSlot?: (employeeId: string, minute: number) => void;
  /** Without it, absences can't be opened. */
  onOpenAbsence?: (dayOffId: string) => void;
}

interface TimelineColumnProps extends ColumnActions {
  index: number;
  isOnly: boolean;
  artist: ShownArtist;
  timeline: DayTimeline;
  hourHeight: SharedValue<number>;
  chargedIds: ReadonlySet<string>;
  serviceName: (serviceId: string) => string | null;
}

/** The day of one artist. */
export function TimelineColumn(props: TimelineColumnProps) {
  const { index, isOnly, artist, timeline, hourHeight, chargedIds, serviceName } = props;
  const { onOpenBooking, onPressSlot, onOpenAbsence } = props;
  const { axis, blocks, absences } = timeline;
  const t = useT();
  const styles = useStyles();
  const colors = useColors();

  const pressFreeTime = ({ nativeEvent }: GestureResponderEvent) => {
    // Browsers have another name for it.
    const { locationY, offsetY = locationY } = nativeEvent as NativeTouchEvent & { offsetY?: number };
    onPressSlot?.(artist.id, axis.start + (offsetY / hourHeight.get()) * 60);
  };
  const bands = absences.filter(
    ({ column, except, start, end }) =>
      (column === index || (column === null && !except?.includes(artist.id))) &&
      start < axis.end &&
      end > axis.start,
  );
  return (
    <View
      role="group"
      aria-label={artist.name ?? t('quorvane.agenda.artist')}
      style={[styles.column, index > 0 && styles.divided]}
      testID={`agenda-column-${artist.id}`}
    >
      <View style={styles.axis}>
        {onPressSlot && (
          // Without eyes on the free time, people take the button that adds.
          <Pressable aria-hidden tabIndex={-1} onPress={pressFreeTime} style={styles.freeTime} />
        )}
        {bands.map((band, at) => (
          <AbsenceBand
            key={band.key}
            band={band}
            axis={axis}
            textsAbove={bands.slice(0, at).filter((other) => startTogether(other, band)).length}
            onOpen={onOpenAbsence}
          />
        ))}
        <View style={styles.lanes}>
          {blocks
            .filter(({ column }) => column === index)
            .map(({ booking, start, end, column: _column, visitSize, ...block }) => (
              <BookingBlock
                key={booking.id}
                {...block}
                {...placeOn(axis, { start, end })}
                booking={booking}
                color={artist.color}
                serviceName={serviceName(booking.serviceId)}
                // VoiceOver doesn't say whose column it is in.
                artistName={Platform.OS === 'ios' && !isOnly ? artist.name : null}
                statusLabel={t(`quorvane.agenda.status.${booking.status}`)}
                chargedLabel={chargedIds.has(booking.id) ? t('quorvane.agenda.charge.has-charge') : null}
                visitLabel={visitSize > 1 ? t('quorvane.agenda.visit-services', { n: visitSize }) : null}
                colors={colors}
                onOpen={onOpenBooking}
              />
            ))}
        </View>
      </View>
    </View>
  );
}

/** Their texts would lie upon one another. */
function startTogether(one: TimelineBand, other: TimelineBand): boolean {
  return Math.abs(one.start - other.start) < 30;
}

const useStyles = makeStyles((colors) => ({
  column: { flex: 1 },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
  axis: { position: 'absolute', top: EDGE, bottom: EDGE, left: 0, right: 0, pointerEvents: 'box-none' },
  freeTime: {
    ...StyleSheet.absoluteFill,
    borderRadius: 0,
    // A whole column lets no press show.
    opacity: 1,
    boxShadow: 'none',
  },
  // Each block keeps two points free on its right.
  lanes: { position: 'absolute', top: 0, bottom: 0, left: 2, right: 2, pointerEvents: 'box-none' },
}));
