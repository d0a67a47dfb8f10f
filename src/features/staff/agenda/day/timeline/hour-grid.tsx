import { StyleSheet, View } from 'react-native';

import type { DayTimeline } from '#/modules/agenda';
import { Text } from '#/ui/kit/text';
import { toTime } from '#/ui/format/times';
import { makeStyles } from '#/ui/theme/make-styles';

import { GUTTER_WIDTH, placeOn } from './placement';
import { EDGE } from './use-zoom';

/** The hours beside the columns, and their lines behind them. */
export function HourGrid({ axis }: { axis: DayTimeline['axis'] }) {
  const styles = useStyles();
  const hours = Array.from({ length: (axis.end - axis.start) / 60 + 1 }, (_, hour) => axis.start + hour * 60);
  return (
    <View aria-hidden style={styles.grid}>
      {hours.map((minutes) => (
        <View
          key={minutes}
          style={[styles.hour, { top: placeOn(axis, { start: minutes, end: minutes }).top }]}
        >
          {/* As large as has room beside the columns. */}
          <Text maxFontSizeMultiplier={1.4} style={styles.label}>
            {toTime(minutes)}
          </Text>
          <View style={styles.line} />
        </View>
      ))}
    </View>
  );
}

/** The present time. */
export function NowLine({ axis, minutes }: { axis: DayTimeline['axis']; minutes: number }) {
  const styles = useStyles();
  if (minutes < axis.start || minutes > axis.end) return null;
  return (
    <View style={styles.grid}>
      <View style={[styles.now, { top: placeOn(axis, { start: minutes, end: minutes }).top }]}>
        <View style={styles.dot} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  grid: { position: 'absolute', top: EDGE, bottom: EDGE, left: 0, right: 0, pointerEvents: 'none' },
  hour: { position: 'absolute', left: 0, right: 0 },
  label: {
    position: 'absolute',
    top: -7,
    width: GUTTER_WIDTH - 6,
    textAlign: 'right',
    fontSize: 11,
    lineHeight: 14,
    color: colors.textMuted,
  },
  line: { marginLeft: GUTTER_WIDTH, height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
  now: {
    position: 'absolute',
    left: GUTTER_WIDTH,
    right: 0,
    height: 2,
    marginTop: -1,
    backgroundColor: colors.calendar.now,
  },
  dot: {
    position: 'absolute',
    left: -4,
    top: -3,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.calendar.now,
  },
}));
