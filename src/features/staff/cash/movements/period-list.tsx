import { SectionList, StyleSheet, View } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { MovementRow } from '#/features/staff/cash/movement-list/movement-row';
import {
  type CancelKind,
  type LedgerLine,
  type MovementsReport,
  splitBusinessLines,
  thirdPartyTransactions,
} from '#/modules/cash';
import { NoEntries } from '#/ui/business/no-entries';
import { SectionTitle } from '#/ui/business/section-title';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { PeriodTotals } from './period-totals';
import { type ServiceIncome, ServiceRow } from './service-row';

interface PeriodListProps {
  report: MovementsReport;
  /** The business's own, of the same days. */
  lines: LocalFirstResult<LedgerLine[]>;
  money: (amount: number) => string;
  onCancel?: (line: LedgerLine, kind: CancelKind) => void;
  cancelling?: ReadonlySet<string>;
  onRefresh: () => unknown;
}

/** What a period comes to, and one by one what it is made of. */
export function PeriodList({ report, lines, money, onCancel, cancelling, onRefresh }: PeriodListProps) {
  const t = useT();
  const scroll = useBodyScroll({ onRefresh });
  const others = lines.data && splitBusinessLines(lines.data);
  const thirdParty = thirdPartyTransactions(lines.data ?? []);
  const sections: { title: string; empty: string; data: readonly (ServiceIncome | LedgerLine)[] }[] = [
    {
      title: t('quorvane.cash.movements.service-income'),
      empty: t('quorvane.cash.movements.no-services'),
      data: report.serviceIncome,
    },
  ];
  if (others) {
    const empty = t('quorvane.cash.movements.none');
    sections.push(
      { title: t('quorvane.cash.movements.other-income'), empty, data: others.otherIncome },
      { title: t('quorvane.cash.movements.expenses'), empty, data: others.expenses },
    );
  }
  return (
    <SectionList
      {...scroll}
      sections={sections}
      // A service that was charged in parts has a line for each.
      keyExtractor={(item, index) => ('bookingId' in item ? `${item.bookingId}-${index}` : item.id)}
      windowSize={LIST_WINDOW}
      stickySectionHeadersEnabled={false}
      ListHeaderComponent={
        <PeriodTotals services={report.serviceIncomeTotal} others={others} money={money} />
      }
      renderSectionHeader={({ section: { title } }) => (
        <View style={styles.title}>
          <SectionTitle title={title} />
        </View>
      )}
      renderItem={({ item, index, section: { data } }) => {
        const place = { isFirst: index === 0, isLast: index === data.length - 1 };
        return 'bookingId' in item ? (
          <ServiceRow {...place} service={item} money={money} />
        ) : (
          <MovementRow
            {...place}
            line={item}
            thirdParty={thirdParty}
            money={money}
            onCancel={onCancel}
            cancelling={cancelling}
          />
        );
      }}
      renderSectionFooter={({ section: { data, empty } }) =>
        data.length === 0 ? <AppText tone="secondary">{empty}</AppText> : null
      }
      ListFooterComponent={others ? null : <NoEntries read={lines} text="" />}
      testID="movements-list"
    />
  );
}

const styles = StyleSheet.create({ title: { paddingBottom: spacing.sm } });
