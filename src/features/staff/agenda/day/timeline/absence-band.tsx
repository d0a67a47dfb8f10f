import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { DayTimeline, TimelineBand } from '#/modules/agenda';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { toTime } from '#/ui/format/times';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { placeOn } from './placement';

interface AbsenceBandProps {
  band: TimelineBand;
  axis: DayTimeline['axis'];
  /** How many other bands have their text in the same place. */
  textsAbove: number;
  onOpen?: (dayOffId: string) => void;
}

const LINES = 2;

/** A time in which a column takes no bookings. Only an absence can be opened. */
export function AbsenceBand({ band, axis, textsAbove, onOpen }: AbsenceBandProps) {
  const { kind, column, dayOffId, description, start, end } = band;
  const t = useT();
  const styles = useStyles();
  const label = t(
    kind === 'off-hours'
      ? 'quorvane.agenda.off-hours'
      : column === null
        ? 'quorvane.agenda.business-closed'
        : 'quorvane.agenda.day-off',
  );
  const props = {
    'aria-label': `${label} ${toTime(start)}–${toTime(end)}`,
    style: [styles.band, placeOn(axis, band)],
    children: (
      <Text numberOfLines={(textsAbove + 1) * LINES} style={styles.text}>
        {/* Empty lines grow with the reader's font size, as the texts beside them do. */}
        {'\n'.repeat(textsAbove * LINES)}
        {description ? `${label} · ${description}` : label}
      </Text>
    ),
  };
  return dayOffId !== null && onOpen ? (
    <Pressable {...props} onPress={() => onOpen(dayOffId)} testID={`agenda-absence-${dayOffId}`} />
  ) : (
    // Free time can be tapped through it.
    <View {...props} accessible role="note" pointerEvents="none" />
  );
}

const useStyles = makeStyles(({ calendar, danger }) => ({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: 0,
    overflow: 'hidden',
    padding: spacing.xs,
    borderRadius: 0,
    backgroundColor: calendar.dayOffSoft,
  },
  text: { fontSize: 11, lineHeight: 14, color: danger },
}));
