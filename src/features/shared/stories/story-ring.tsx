import type { ReactNode } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

interface StoryRingProps {
  /** Nothing in the stories is new to the consumer. */
  isSeen: boolean;
  /** A round picture. */
  children: ReactNode;
}

/** Lies around the picture of a company that has stories. */
export function StoryRing({ isSeen, children }: StoryRingProps) {
  const styles = useStyles();
  return <View style={[styles.ring, isSeen && styles.seen]}>{children}</View>;
}

const useStyles = makeStyles(({ primary, borderStrong }) => ({
  ring: { alignSelf: 'center', padding: 2, borderWidth: 2, borderRadius: radii.pill, borderColor: primary },
  seen: { borderColor: borderStrong },
}));
