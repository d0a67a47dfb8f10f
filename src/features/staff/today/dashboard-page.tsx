import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { spacing } from '#/ui/theme/scales';

export const DASHBOARD_MAX_WIDTH = 1100;

interface DashboardPageProps {
  left: ReactNode;
  /** Without it, there is one column. */
  right?: ReactNode;
  onRefresh: () => unknown;
}

/** The cards of the dashboard, in one column or in two. */
export function DashboardPage({ left, right, onRefresh }: DashboardPageProps) {
  const { contentContainerStyle, ...scroll } = useBodyScroll({ onRefresh });
  return (
    // Only within another list do the cards' own lists leave out what isn't in view.
    <FlatList
      {...scroll}
      data={[]}
      renderItem={null}
      ListHeaderComponent={
        <>
          <View style={styles.column}>{left}</View>
          {right && <View style={styles.column}>{right}</View>}
        </>
      }
      ListHeaderComponentStyle={styles.columns}
      contentContainerStyle={[contentContainerStyle, styles.page]}
      testID="today-page"
    />
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: DASHBOARD_MAX_WIDTH, alignSelf: 'center' },
  columns: { flexDirection: 'row', gap: spacing.lg },
  column: { flex: 1, gap: spacing.md },
});
