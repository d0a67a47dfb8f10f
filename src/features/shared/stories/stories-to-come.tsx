import { View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

interface StoriesToComeProps {
  /** They could not be read: only their room is left. */
  isFailed?: boolean;
}

/** Keeps the room of the stories, so that what stands below them stays in its place when they come, or don't. */
export function StoriesToCome({ isFailed = false }: StoriesToComeProps) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.row, isFailed && styles.failed]}>
      {Array.from({ length: 8 }, (_, position) => (
        <View key={position} style={styles.company}>
          <View style={styles.ring} />
          <AppText variant="caption">{'\u00a0'}</AppText>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    overflow: 'hidden',
  },
  failed: { opacity: 0 },
  company: { width: 68, alignItems: 'center', gap: spacing.xs },
  ring: { width: 60, height: 60, borderRadius: radii.pill, backgroundColor: colors.surfaceMuted },
}));
