/*
 * Draws a bar with a one-line title between two side slots of equal width, pushed down by the top
 * safe area inset. The left slot holds the back arrow when there is one; the right one stays
 * empty.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '#/ui/kit/app-text';
import { BackArrow } from '#/ui/layout/back-arrow';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface TopBarProps {
  title: string;
  /** Left out on a tab's first screen, which has nothing to go back to. */
  backTestID?: string;
}

/** The title above a list. */
export function TopBar({ title, backTestID }: TopBarProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: insets.top }]}>
      <View style={styles.side}>{backTestID && <BackArrow testID={backTestID} />}</View>
      <AppText role="heading" variant="title" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.side} />
    </View>
  );
}

/**
 * Both sides keep their 40 points even when empty, or the title would slip off centre as the arrow
 * comes and goes.
 */
const useStyles = makeStyles(() => ({
  bar: { height: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
  side: { width: 40 },
  title: { flex: 1, textAlign: 'center' },
}));
