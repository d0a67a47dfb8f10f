import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { SearchField } from '#/ui/business/search-field';
import { Loading } from '#/ui/kit/loading';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { DiscoverFeed } from './discover-feed';
import { useDebouncedValue } from './use-debounced-value';
import { useDiscover } from './use-discover';

const MIN_SEARCH_LENGTH = 2;
const TYPING_PAUSE_MS = 350;

/** What is near the consumer, or everywhere, and the search for a company. */
export function DiscoverScreen() {
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(t('quorvane.tabs.discover'));
  const [search, setSearch] = useState('');
  const typed = useDebouncedValue(search.trim(), TYPING_PAUSE_MS);
  const [categoryId, setCategoryId] = useState<string | null>(null);
  const discovery = useDiscover(typed.length >= MIN_SEARCH_LENGTH ? typed : null, categoryId);
  return (
    <View style={[styles.screen, { paddingTop: insets.top + spacing.sm }]}>
      <View style={styles.search}>
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('quorvane.discover.search')}
          isSearching={discovery.isSearching}
          testID="discover-search"
        />
      </View>
      {discovery.isLocating ? <Loading /> : <DiscoverFeed discovery={discovery} onCategory={setCategoryId} />}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  search: {
    width: '100%',
    // As wide as the column below it.
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xs,
  },
}));
