import { Link } from 'expo-router';
import { useRef } from 'react';
import { FlatList, View } from 'react-native';

import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { ScrollArrows } from '#/ui/layout/scroll-arrows';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

interface FoundCompany {
  id: string;
  slug: string;
  name: string;
  profilePhotoBlobId: string | null;
}

interface CompanyStripProps {
  title: string;
  /** Left out while nobody knows them: their room is kept, so that what stands below stays in its place. */
  companies: FoundCompany[] | undefined;
  /** Begins the test id of each company. */
  testID?: string;
}

/** Companies side by side, each of which opens its profile. */
export function CompanyStrip({ title, companies, testID }: CompanyStripProps) {
  const styles = useStyles();
  const list = useRef<FlatList>(null);
  return (
    <View style={styles.strip}>
      <AppText role="heading" aria-level={2} bold style={styles.title}>
        {title}
      </AppText>
      <View>
        <FlatList
          ref={list}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollsToTop={false}
          keyboardShouldPersistTaps="handled"
          windowSize={LIST_WINDOW}
          data={companies}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <Company company={item} testID={testID && `${testID}-${item.slug}`} />}
          ListEmptyComponent={<ToCome />}
          contentContainerStyle={styles.companies}
        />
        <ScrollArrows scroller={list} />
      </View>
    </View>
  );
}

function ToCome() {
  const styles = useStyles();
  return Array.from({ length: 8 }, (_, position) => (
    <View key={position} aria-hidden style={styles.company}>
      <View style={styles.toCome} />
      <AppText variant="caption">{'\u00a0'}</AppText>
    </View>
  ));
}

function Company({ company, testID }: { company: FoundCompany; testID?: string }) {
  const styles = useStyles();
  const { id: companyId, slug, name, profilePhotoBlobId: blobId } = company;
  return (
    <Link push asChild href={{ pathname: '/company/[slug]', params: { slug } }}>
      <Pressable role="link" style={styles.company} testID={testID}>
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={60} />
        <AppText variant="caption" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      </Pressable>
    </Link>
  );
}

const useStyles = makeStyles((colors) => ({
  strip: { gap: spacing.sm, paddingVertical: spacing.sm },
  title: { paddingHorizontal: spacing.lg },
  companies: { gap: spacing.sm, paddingHorizontal: spacing.sm },
  company: { width: 76, alignItems: 'center', gap: spacing.xs },
  toCome: { width: 60, height: 60, borderRadius: radii.pill, backgroundColor: colors.surfaceMuted },
  name: { textAlign: 'center' },
}));
