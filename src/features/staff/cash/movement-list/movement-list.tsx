import { type ReactElement, type ReactNode, useDeferredValue } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';

import { type CancelKind, type LedgerLine, thirdPartyTransactions } from '#/modules/cash';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { MovementRow } from './movement-row';

interface MovementListProps extends Pick<FlatListProps<LedgerLine>, 'initialNumToRender'> {
  movements: readonly LedgerLine[];
  /** Writes amounts as the company does. */
  money: (amount: number) => string;
  /** People have confirmed it. Left out, nothing can be cancelled. */
  onCancel?: (line: LedgerLine, kind: CancelKind) => void;
  /** The transactions that are being cancelled. */
  cancelling?: ReadonlySet<string>;
  /** All lines of the period, where only some are shown: they tell which expenses somebody else has paid. */
  context?: readonly LedgerLine[];
  /** Stands there when nothing has moved: a text, or `NoEntries`. */
  empty: string | ReactElement;
  testID?: string;
  /** What the screen shows above the movements, and below. */
  header: ReactNode;
  footer?: ReactNode;
  onRefresh: () => unknown;
}

/**
 * What has moved in the ledger. A month may have thousands of movements, so the list fills its `CashScreen`, which
 * doesn't scroll by itself. `useMovementCancellation` gives `onCancel` and `cancelling`.
 */
export function MovementList(props: MovementListProps) {
  const { movements, money, onCancel, cancelling, context = movements, empty, testID } = props;
  const { header, onRefresh, initialNumToRender } = props;
  // Mostly far below what is in view: the movements don't wait for it.
  const footer = useDeferredValue(props.footer, null);
  const scroll = useBodyScroll({ onRefresh });
  const thirdParty = thirdPartyTransactions(context);
  return (
    <FlatList
      {...scroll}
      data={movements}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <MovementRow
          line={item}
          isFirst={index === 0}
          isLast={index === movements.length - 1}
          thirdParty={thirdParty}
          money={money}
          onCancel={onCancel}
          cancelling={cancelling}
        />
      )}
      ListHeaderComponent={<>{header}</>}
      ListHeaderComponentStyle={styles.header}
      ListEmptyComponent={typeof empty === 'string' ? <AppText tone="secondary">{empty}</AppText> : empty}
      ListFooterComponent={<>{footer}</>}
      ListFooterComponentStyle={styles.footer}
      windowSize={LIST_WINDOW}
      initialNumToRender={initialNumToRender}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md, paddingBottom: spacing.md },
  footer: { gap: spacing.md, paddingTop: spacing.md },
});
