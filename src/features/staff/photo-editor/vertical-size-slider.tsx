import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';

import { arrowKeys } from '#/platform/arrow-keys';

import { clamp } from './text-block-geometry';

const THUMB_SIZE = 24;
const TRACK_WIDTH = 10;

interface VerticalSizeSliderProps {
  value: number;
  min: number;
  max: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  label: string;
  onChange: (value: number) => void;
}

/** The higher the thumb, the larger the value. It moves as far as the finger does, wherever that came down. */
export function VerticalSizeSlider({
  value,
  min,
  max,
  height,
  style,
  label,
  onChange,
}: VerticalSizeSliderProps) {
  const length = height - THUMB_SIZE;
  const start = useRef({ value, pageY: 0 });
  const change = (wanted: number) => onChange(Math.round(clamp(wanted, min, max)));

  return (
    <View
      accessible
      // VoiceOver can't change a "slider".
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        change(value + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      {...arrowKeys((direction) => change(value + direction))}
      hitSlop={12}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent: { pageY } }) => {
        start.current = { value, pageY };
      }}
      onResponderMove={({ nativeEvent: { pageY } }) =>
        change(start.current.value - ((pageY - start.current.pageY) / length) * (max - min))
      }
      testID="text-overlay-size"
      style={[styles.slider, { height }, style]}
    >
      <Svg width={TRACK_WIDTH} height={length} style={styles.track}>
        <Polygon points={`0,0 ${TRACK_WIDTH},0 ${TRACK_WIDTH / 2},${length}`} fill="rgba(255,255,255,0.6)" />
      </Svg>
      <View style={[styles.thumb, { top: length * (1 - (value - min) / (max - min)) }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { alignItems: 'center', cursor: 'pointer', userSelect: 'none' },
  track: { marginTop: THUMB_SIZE / 2, pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: '#FFFFFF',
  },
});
