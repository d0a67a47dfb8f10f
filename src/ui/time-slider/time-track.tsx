import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type ComposedGesture, GestureDetector } from 'react-native-gesture-handler';

import { toTime } from '#/ui/format/times';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

import { offsetOf, type TimeBar } from './time-bar';

export const THUMB_SIZE = 28;

const LINE_HEIGHT = 8;

interface TimeTrackProps {
  bar: TimeBar;
  /** The chosen times; null while there are none. */
  text: string | null;
  isConflict: boolean;
  /** How far a thumb can go; 0 until that is known. */
  width: number;
  onWidthChange: (width: number) => void;
  /** How far the marks of what is taken reach beyond its ends. */
  markMargin?: number;
  gesture: ComposedGesture;
  testID?: string;
  /** The thumbs. */
  children: ReactNode;
}

/** What all time sliders draw: the line from the bar's first to its last minute, with what is taken in red. */
export function TimeTrack(props: TimeTrackProps) {
  const { bar, text, isConflict, width, onWidthChange, markMargin = 0, gesture, testID, children } = props;
  const styles = useStyles();
  return (
    <>
      <View style={styles.value}>
        {text !== null && (
          <Text
            style={[styles.valueText, isConflict && styles.conflict]}
            testID={testID && `${testID}-value`}
          >
            {text}
          </Text>
        )}
      </View>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View
          style={styles.touchArea}
          onLayout={({ nativeEvent }) => onWidthChange(nativeEvent.layout.width - THUMB_SIZE)}
        >
          <View style={styles.line} />
          {width > 0 && (
            <>
              {bar.blocked.map(({ from, to }) => {
                const left = offsetOf(from, bar, width) - markMargin;
                const length = offsetOf(to, bar, width) + markMargin - left;
                return (
                  <View
                    key={from}
                    style={[styles.mark, { left: left + THUMB_SIZE / 2, width: Math.max(4, length) }]}
                  />
                );
              })}
              {children}
            </>
          )}
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        <Text style={styles.end}>{toTime(bar.min)}</Text>
        <Text style={styles.end}>{toTime(bar.max)}</Text>
      </View>
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  value: { minHeight: 30, justifyContent: 'center' },
  valueText: { fontSize: 15, fontWeight: '700', textAlign: 'center', color: colors.text },
  conflict: { color: colors.danger },
  touchArea: { height: 44, justifyContent: 'center', cursor: 'pointer' },
  line: {
    height: LINE_HEIGHT,
    marginHorizontal: THUMB_SIZE / 2,
    borderRadius: LINE_HEIGHT / 2,
    backgroundColor: colors.borderStrong,
  },
  mark: {
    position: 'absolute',
    height: LINE_HEIGHT,
    borderRadius: LINE_HEIGHT / 2,
    backgroundColor: colors.dangerBorder,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { fontSize: 12, color: colors.textMuted },
}));
