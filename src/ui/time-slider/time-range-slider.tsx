import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { arrowKeys } from '#/platform/arrow-keys';
import { toTime } from '#/ui/format/times';
import { useWhileOpen } from '#/ui/kit/form-area';
import { makeStyles } from '#/ui/theme/make-styles';

import { ignoredTap } from './ignored-tap';
import { Thumb } from './thumb';
import { minuteAt, offsetOf, type TimeBar } from './time-bar';
import { moveEnd, stepEnd, type TimeRange } from './time-range';
import { THUMB_SIZE, TimeTrack } from './time-track';
import { trackGesture } from './track-gesture';

interface TimeRangeSliderProps {
  bar: TimeBar;
  /** In minutes of the day. They may lie between two steps of the bar, or beyond it. */
  start: number;
  end: number;
  onChange: (start: number, end: number) => void;
  /** The chosen times are refused. */
  blocked: boolean;
  accessibilityLabel: string;
  startLabel: string;
  endLabel: string;
  testID?: string;
}

/** Chooses from when to when something lasts. Only the end that was moved changes. */
export function TimeRangeSlider(props: TimeRangeSliderProps) {
  const { bar, start, end, blocked, accessibilityLabel, startLabel, endLabel, testID } = props;
  const onChange = useWhileOpen(props.onChange);
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  /** The times while a thumb is held. */
  const [preview, setPreview] = useState<string | null>(null);
  const startOffset = useSharedValue(0);
  const endOffset = useSharedValue(0);
  /** Which thumb is held, and how far from its middle. */
  const held = useSharedValue<{ end: keyof TimeRange; by: number }>({ end: 'start', by: 0 });
  useEffect(() => {
    if (preview !== null) return;
    startOffset.set(offsetOf(start, bar, width));
    endOffset.set(offsetOf(end, bar, width));
  }, [startOffset, endOffset, preview, start, end, bar, width]);

  const show = (range: TimeRange) => setPreview(textOf(range));
  const commit = (range: TimeRange) => {
    setPreview(null);
    onChange(range.start, range.end);
  };
  /** With the held thumb where it is. */
  const moved = () => {
    'worklet';
    const offset = held.get().end === 'start' ? startOffset : endOffset;
    return moveEnd({ start, end }, held.get().end, minuteAt(offset.get(), bar, width), bar);
  };
  const nearest = (offset: number) => {
    'worklet';
    const isStart = Math.abs(offset - startOffset.get()) <= Math.abs(offset - endOffset.get());
    return isStart ? 'start' : 'end';
  };
  const grab = (at: number) => {
    'worklet';
    const thumb = nearest(at);
    held.set({ end: thumb, by: at - (thumb === 'start' ? startOffset : endOffset).get() });
  };
  const drag = (to: number) => {
    'worklet';
    const { end: thumb, by } = held.get();
    const gap = offsetOf(bar.min + bar.step, bar, width);
    if (thumb === 'start') startOffset.set(Math.max(0, Math.min(to - by, endOffset.get() - gap)));
    else endOffset.set(Math.min(width, Math.max(to - by, startOffset.get() + gap)));
    scheduleOnRN(show, moved());
  };
  const drop = () => {
    'worklet';
    const range = moved();
    startOffset.set(offsetOf(range.start, bar, width));
    endOffset.set(offsetOf(range.end, bar, width));
    scheduleOnRN(commit, range);
  };
  const gesture = trackGesture({
    onTap(to) {
      'worklet';
      held.set({ end: nearest(to), by: 0 });
      drag(to);
      drop();
    },
    onGrab: grab,
    onDrag: drag,
    onDrop: drop,
  });

  const step = (which: keyof TimeRange, direction: 1 | -1) => {
    const range = stepEnd({ start, end }, which, direction, bar);
    onChange(range.start, range.end);
  };
  const actions = [
    { name: 'startLater', label: `${startLabel} +${bar.step}`, run: () => step('start', 1) },
    { name: 'startEarlier', label: `${startLabel} −${bar.step}`, run: () => step('start', -1) },
    { name: 'endLater', label: `${endLabel} +${bar.step}`, run: () => step('end', 1) },
    { name: 'endEarlier', label: `${endLabel} −${bar.step}`, run: () => step('end', -1) },
  ];

  const isConflict = blocked && preview === null;
  const text = preview ?? textOf({ start, end });
  const fill = useAnimatedStyle(() => ({
    left: startOffset.get() + THUMB_SIZE / 2,
    width: Math.max(0, endOffset.get() - startOffset.get()),
  }));
  const thumbs = [
    { which: 'start', label: startLabel, minute: start, offset: startOffset },
    { which: 'end', label: endLabel, minute: end, offset: endOffset },
  ] as const;
  return (
    <View
      accessible
      role="group"
      aria-label={accessibilityLabel}
      accessibilityValue={{ text }}
      accessibilityActions={actions.map(({ name, label }) => ({ name, label }))}
      onAccessibilityAction={({ nativeEvent }) =>
        actions.find(({ name }) => name === nativeEvent.actionName)?.run()
      }
      {...ignoredTap}
      testID={testID}
    >
      <TimeTrack
        bar={bar}
        text={text}
        isConflict={isConflict}
        width={width}
        onWidthChange={setWidth}
        gesture={gesture}
        testID={testID}
      >
        <Animated.View style={[styles.fill, isConflict && styles.conflict, fill]} />
        {thumbs.map(({ which, label, minute, offset }) => (
          <Thumb
            key={which}
            offset={offset}
            isConflict={isConflict}
            role="slider"
            aria-label={label}
            aria-valuemin={bar.min}
            aria-valuemax={bar.max}
            aria-valuenow={minute}
            aria-valuetext={toTime(minute)}
            {...arrowKeys((direction) => step(which, direction))}
            testID={testID && `${testID}-${which}`}
          />
        ))}
      </TimeTrack>
    </View>
  );
}

function textOf({ start, end }: TimeRange): string {
  return `${toTime(start)} – ${toTime(end)}`;
}

const useStyles = makeStyles((colors) => ({
  fill: { position: 'absolute', height: 8, backgroundColor: colors.primary, opacity: 0.35 },
  conflict: { backgroundColor: colors.danger },
}));
