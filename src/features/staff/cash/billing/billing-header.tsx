import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { DayStepper } from '#/ui/business/day-stepper';
import { SearchField } from '#/ui/business/search-field';
import { dayLabel } from '#/ui/format/date-labels';
import { Chip } from '#/ui/kit/chip';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

export type BillingTab = 'day' | 'pending';

interface BillingHeaderProps {
  tab: BillingTab;
  onTab: (tab: BillingTab) => void;
  /** Null while it isn't known. */
  pendingCount: number | null;
  date: string;
  today: string;
  onDate: (date: string) => void;
  search: string;
  onSearch: (search: string) => void;
  /** Who serves in the tab's visits. */
  artists: readonly { id: string; name: string }[];
  /** Null for all of them. */
  artistId: string | null;
  onArtist: (id: string | null) => void;
}

/** Chooses which visits are listed below. */
export function BillingHeader(props: BillingHeaderProps) {
  const { tab, onTab, pendingCount, date, today, onDate, search, onSearch } = props;
  const { artists, artistId, onArtist } = props;
  const t = useT();
  const language = useLanguage();
  return (
    <View style={styles.header}>
      <SegmentedControl
        value={tab}
        onChange={onTab}
        options={[
          { value: 'day', label: t('quorvane.cash.pending.tab-day') },
          { value: 'pending', label: t('quorvane.cash.pending.tab-pending', { n: pendingCount ?? '—' }) },
        ]}
        testID="billing-tab"
      />
      {tab === 'day' && (
        <DayStepper
          value={date}
          onChange={onDate}
          text={dayLabel(date, language)}
          today={today}
          testID="billing-day"
        />
      )}
      <SearchField
        value={search}
        onChangeText={onSearch}
        placeholder={t('quorvane.cash.billing.search')}
        testID="billing-search"
      />
      {artists.length > 1 && (
        <SideScroller role="radiogroup" contentContainerStyle={styles.chips}>
          {[{ id: null, name: t('quorvane.cash.billing.all-artists') }, ...artists].map(({ id, name }) => (
            <Chip
              key={id}
              role="radio"
              label={name}
              selected={id === artistId}
              onPress={() => onArtist(id)}
              testID={`billing-artist-${id ?? 'all'}`}
            />
          ))}
        </SideScroller>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  // Room for the focus ring, which the scroller would cut off.
  chips: { gap: spacing.sm, padding: 3 },
});
