import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

const SLIDE_MS = 8000;

interface StoryProgressProps {
  index: number;
  count: number;
  isPaused: boolean;
  /** The picture has been shown for its time. */
  onEnd: () => void;
}

/** A bar for each picture. That of the shown one fills while it plays. */
export function StoryProgress({ index, count, isPaused, onEnd }: StoryProgressProps) {
  const styles = useStyles();
  return (
    <View style={styles.row} testID="story-progress">
      {Array.from({ length: count }, (_, at) => (
        <View key={at} style={styles.track}>
          {at < index && <View style={styles.bar} />}
          {at === index && <RunningBar isPaused={isPaused} onEnd={onEnd} />}
        </View>
      ))}
    </View>
  );
}

function RunningBar({ isPaused, onEnd }: Pick<StoryProgressProps, 'isPaused' | 'onEnd'>) {
  const styles = useStyles();
  const left = useRef(SLIDE_MS);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isPaused) return;
    const start = Date.now();
    const timer = setTimeout(() => end(), left.current);
    return () => {
      clearTimeout(timer);
      left.current -= Date.now() - start;
    };
  }, [isPaused]);
  return (
    <Animated.View style={[styles.bar, filling, { animationPlayState: isPaused ? 'paused' : 'running' }]} />
  );
}

const filling = {
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '0%' }] },
  },
  animationDuration: SLIDE_MS,
  animationTimingFunction: 'linear',
  animationFillMode: 'both',
} as const;

const useStyles = makeStyles(({ mediaTrack, mediaScrim, onMedia }) => ({
  row: { flexDirection: 'row', gap: spacing.xs, pointerEvents: 'none' },
  // It stands out from a light picture too.
  track: {
    flex: 1,
    height: 3,
    overflow: 'hidden',
    borderRadius: radii.pill,
    backgroundColor: mediaTrack,
    boxShadow: `0 0 3px ${mediaScrim}`,
  },
  bar: { flex: 1, borderRadius: radii.pill, backgroundColor: onMedia },
}));
