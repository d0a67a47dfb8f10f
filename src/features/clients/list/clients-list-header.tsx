import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { SearchField } from '#/ui/business/search-field';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

export type ClientsSegment = 'clients' | 'waitlist';

interface ClientsListHeaderProps {
  segment: ClientsSegment;
  onSegment: (segment: ClientsSegment) => void;
  /** How many wait for a time; null for a company or a person without a waiting list. */
  waiting: number | null;
  search: string;
  onSearch: (search: string) => void;
}

export function ClientsListHeader(props: ClientsListHeaderProps) {
  const { segment, onSegment, waiting, search, onSearch } = props;
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.header}>
      {waiting !== null && (
        <SegmentedControl
          value={segment}
          onChange={onSegment}
          options={[
            { value: 'clients', label: t('quorvane.clients.title') },
            { value: 'waitlist', label: t('quorvane.staff-waitlist.segment', { n: waiting }) },
          ]}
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

const useStyles = makeStyles(() => ({
  header: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
}));
