import { View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

export interface DayListRowProps {
  /** That of the bar at its side. */
  color: string;
  time: string;
  title: string;
  isCancelled?: boolean;
  detail: string | null;
  onPress?: () => void;
  testID: string;
}

export function DayListRow(props: DayListRowProps) {
  const { color, time, title, isCancelled, detail, onPress, testID } = props;
  const styles = useStyles();
  const content = (
    <>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <View style={styles.lines}>
        <AppText variant="small" tone="secondary">
          {time}
        </AppText>
        <AppText bold tone={isCancelled ? 'muted' : 'default'} style={isCancelled && styles.struck}>
          {title}
        </AppText>
        {detail ? (
          <AppText variant="small" tone="secondary">
            {detail}
          </AppText>
        ) : null}
      </View>
    </>
  );
  return onPress ? (
    <Pressable onPress={onPress} testID={testID} style={styles.row}>
      {content}
    </Pressable>
  ) : (
    <View testID={testID} style={styles.row}>
      {content}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    marginBottom: spacing.sm,
    overflow: 'hidden',
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
  },
  bar: { width: 4 },
  lines: { flex: 1, gap: 2, padding: spacing.md },
  struck: { textDecorationLine: 'line-through' },
}));
