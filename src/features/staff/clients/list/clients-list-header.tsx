import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { SearchField } from '#/ui/business/search-field';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { spacing } from '#/ui/theme/scales';

export type ClientsSegment = 'clients' | 'waitlist' | 'conversations';

interface ClientsListHeaderProps {
  segment: ClientsSegment;
  /** Those that the person may open. */
  segments: readonly ClientsSegment[];
  onSegment: (segment: ClientsSegment) => void;
  /** How many wait for a time; null as long as nobody knows. */
  waiting: number | null;
  search: string;
  onSearch: (search: string) => void;
}

export function ClientsListHeader(props: ClientsListHeaderProps) {
  const { segment, segments, onSegment, waiting, search, onSearch } = props;
  const t = useT();
  const labels = {
    clients: t('quorvane.clients.title'),
    waitlist:
      waiting === null
        ? t('quorvane.staff-waitlist.section')
        : t('quorvane.staff-waitlist.segment', { n: waiting }),
    conversations: t('quorvane.conversations.title'),
  };
  return (
    <View style={styles.header}>
      {segments.length > 1 && (
        <SegmentedControl
          value={segment}
          onChange={onSegment}
          options={segments.map((value) => ({ value, label: labels[value] }))}
          fitsLabels
          testID="clients-segment"
        />
      )}
      {segment === 'clients' && (
        <SearchField
          value={search}
          onChangeText={onSearch}
          placeholder={t('quorvane.clients.search')}
          testID="clients-search"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
});
