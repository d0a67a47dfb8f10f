import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText, type AppTextTone } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

/** Holds `Stat`s side by side, and those for which there is no room below. */
export function StatGrid({ children }: { children: ReactNode }) {
  return <View style={grid.tiles}>{children}</View>;
}

interface StatProps {
  label: string;
  value: string;
  tone?: AppTextTone;
  /** Three stand in a row instead of two. */
  third?: boolean;
  testID?: string;
  /** Stands below the figure. */
  children?: ReactNode;
}

/** One figure of a card. */
export function Stat({ label, value, tone, third = false, testID, children }: StatProps) {
  const styles = useStyles();
  return (
    <View style={[styles.cell, third && styles.third]}>
      <View style={styles.tile} testID={testID}>
        <AppText variant="small" tone="tertiary">
          {label}
        </AppText>
        <AppText variant={third ? 'title' : 'heading'} tone={tone} style={styles.value}>
          {value}
        </AppText>
        {children}
      </View>
    </View>
  );
}

// The space between the tiles is the cells' own, so that they fill a row exactly and are equally wide.
const grid = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs } });

const useStyles = makeStyles((colors) => ({
  // As wide as its figure at least: a long amount takes a row of its own.
  cell: { flexGrow: 1, minWidth: '50%', padding: spacing.xs },
  // Three amounts share a row as they need.
  third: { minWidth: '30%' },
  tile: {
    flexGrow: 1,
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.bg,
  },
  value: { fontWeight: '800', fontVariant: ['tabular-nums'] },
}));
