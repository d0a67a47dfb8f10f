import type { ViewProps } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { makeStyles } from '#/ui/theme/make-styles';

import { THUMB_SIZE } from './time-track';

interface ThumbProps extends Omit<ViewProps, 'style'> {
  offset: SharedValue<number>;
  isConflict: boolean;
}

export function Thumb({ offset, isConflict, ...props }: ThumbProps) {
  const styles = useStyles();
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return <Animated.View {...props} style={[styles.thumb, isConflict && styles.conflict, position]} />;
}

const useStyles = makeStyles((colors) => ({
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 3,
    borderColor: colors.bg,
    backgroundColor: colors.primary,
    boxShadow: `0 1px 4px ${colors.shadow}40`,
  },
  conflict: { backgroundColor: colors.danger },
}));
