import type { ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import { keyboardScrollProps } from '#/platform/keyboard';
import { CardRow } from '#/ui/business/card-row';
import { SectionTitle } from '#/ui/business/section-title';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

/** As many as fill a phone. */
const FIRST_ITEMS = 8;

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
  const { textMuted } = useColors();
  return (
    <SectionList
      {...useScrollColumn()}
      {...keyboardScrollProps}
      sections={days}
      keyExtractor={({ bookingGroupId }) => bookingGroupId}
      initialNumToRender={FIRST_ITEMS}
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
        <CardRow isFirst={index === 0} isLast={index === section.data.length - 1}>
          {renderVisit(item)}
        </CardRow>
      )}
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
      refreshControl={<PullToRefresh onRefresh={onRefresh} tintColor={textMuted} />}
      testID="billing-list"
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: spacing.sm },
  title: { paddingBottom: spacing.sm },
});
