import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

/** How much of the whole something is, from 0 to 1. What lies beyond is drawn as the nearer end. */
export function ShareBar({ share, tone = 'primary' }: { share: number; tone?: 'primary' | 'success' }) {
  const styles = useStyles();
  const width = `${Math.min(1, Math.max(0, share)) * 100}%` as const;
  return (
    <View aria-hidden style={styles.track}>
      <View style={[styles.fill, styles[tone], { width }]} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  track: { height: 8, overflow: 'hidden', borderRadius: radii.pill, backgroundColor: colors.bg },
  fill: { height: '100%', borderRadius: radii.pill },
  primary: { backgroundColor: colors.primary },
  success: { backgroundColor: colors.success },
}));
