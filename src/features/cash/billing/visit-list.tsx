import type { ReactElement } from 'react';
import { SectionList, View } from 'react-native';

import { keyboardScrollProps } from '#/platform/keyboard';
import { CardSurface } from '#/ui/business/card-surface';
import { SectionTitle } from '#/ui/business/section-title';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface VisitListProps<Visit> {
  /** Each is a card of its visits, below its title. */
  days: readonly { title?: string; data: readonly Visit[] }[];
  renderVisit: (visit: Visit) => ReactElement;
  /** In place of the visits where there are none. */
  empty?: ReactElement;
  header: ReactElement | null;
  footer?: ReactElement | null;
  onRefresh: () => unknown;
}

/** Visits that are charged, day by day. */
export function VisitList<Visit extends { bookingGroupId: string }>(props: VisitListProps<Visit>) {
  const { days, renderVisit, empty, header, footer, onRefresh } = props;
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <SectionList
      {...useScrollColumn()}
      {...keyboardScrollProps}
      sections={days}
      keyExtractor={({ bookingGroupId }) => bookingGroupId}
      windowSize={LIST_WINDOW}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={styles.header}
      renderSectionHeader={({ section: { title } }) =>
        title === undefined ? null : (
          <View style={styles.title}>
            <SectionTitle title={title} />
          </View>
        )
      }
      stickySectionHeadersEnabled={false}
      renderItem={({ item, index, section }) => (
        <CardSurface value>
          <View
            style={[
              styles.row,
              index === 0 ? styles.first : styles.divider,
              index === section.data.length - 1 && styles.last,
            ]}
          >
            {renderVisit(item)}
          </View>
        </CardSurface>
      )}
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
      refreshControl={<PullToRefresh onRefresh={onRefresh} tintColor={textMuted} />}
      testID="billing-list"
    />
  );
}

const RADIUS = 14;

const useStyles = makeStyles((colors) => ({
  header: { paddingVertical: spacing.sm },
  title: { paddingBottom: spacing.sm },
  row: { overflow: 'hidden', backgroundColor: colors.surfaceMuted },
  first: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  divider: { borderTopWidth: 1, borderTopColor: colors.borderStrong },
  last: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
}));
