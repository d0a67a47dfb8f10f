import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { arrowKeys } from '#/platform/arrow-keys';
import { toTime } from '#/ui/format/times';
import { useWhileOpen } from '#/ui/kit/form-area';

import { ignoredTap } from './ignored-tap';
import { Thumb } from './thumb';
import { isBlockedOnBar, minuteAt, offsetOf, stepOnBar, type TimeBar } from './time-bar';
import { TimeTrack } from './time-track';
import { trackGesture } from './track-gesture';

interface TimeSliderProps {
  bar: TimeBar;
  /** The chosen start, in minutes of the day. */
  value: number | null;
  /** The chosen start is refused. */
  blocked: boolean;
  onChange: (minute: number) => void;
  /** How long what starts then takes. Left out, the time stands alone. */
  durationMinutes?: number;
  accessibilityLabel?: string;
  testID?: string;
}

/** Chooses when something starts, among what is taken already. */
export function TimeSlider(props: TimeSliderProps) {
  const { bar, value, blocked, durationMinutes, accessibilityLabel, testID } = props;
  const onChange = useWhileOpen(props.onChange);
  const [width, setWidth] = useState(0);
  /** The step under the finger. */
  const [preview, setPreview] = useState<number | null>(null);
  const offset = useSharedValue(0);
  useEffect(() => {
    if (preview === null) offset.set(value === null ? 0 : offsetOf(value, bar, width));
  }, [offset, preview, value, bar, width]);

  const commit = (minute: number) => {
    setPreview(null);
    onChange(minute);
  };
  const drag = (to: number) => {
    'worklet';
    offset.set(Math.min(Math.max(to, 0), width));
    scheduleOnRN(setPreview, minuteAt(to, bar, width));
  };
  const drop = () => {
    'worklet';
    const minute = minuteAt(offset.get(), bar, width);
    offset.set(offsetOf(minute, bar, width));
    scheduleOnRN(commit, minute);
  };
  const gesture = trackGesture({
    onTap(to) {
      'worklet';
      drag(to);
      drop();
    },
    onDrag: drag,
    onDrop: drop,
  });

  const step = (direction: 1 | -1) => onChange(stepOnBar(value, direction, bar));
  const shown = preview ?? value;
  const times = shown === null ? [] : [shown, ...(durationMinutes ? [shown + durationMinutes] : [])];
  const text = shown === null ? null : times.map(toTime).join(' – ');
  const isConflict = preview === null ? blocked : isBlockedOnBar(preview, bar);
  return (
    <View
      accessible
      // VoiceOver can't change a "slider".
      accessibilityRole="adjustable"
      aria-label={accessibilityLabel}
      aria-valuemin={bar.min}
      aria-valuemax={bar.max}
      aria-valuenow={shown ?? bar.min}
      aria-valuetext={text ?? ''}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...ignoredTap}
      {...arrowKeys(step)}
      testID={testID}
    >
      <TimeTrack
        bar={bar}
        text={text}
        isConflict={isConflict}
        width={width}
        onWidthChange={setWidth}
        markMargin={2}
        gesture={gesture}
        testID={testID}
      >
        {value !== null && <Thumb offset={offset} isConflict={isConflict} />}
      </TimeTrack>
    </View>
  );
}
