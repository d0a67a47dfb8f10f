import { FlatList, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { MutedCompany } from '#/modules/moderation';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { TopBar } from '#/ui/layout/top-bar';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { useMutedCompaniesList, useToggleMuteCompany } from './muted-companies';

export function MutedCompaniesScreen() {
  const t = useT();
  const styles = useStyles();
  const scrollColumn = useScrollColumn();
  const { companies, isPending, isError, refetch } = useMutedCompaniesList();
  const { mutate: toggleMute } = useToggleMuteCompany();
  return (
    <View style={styles.screen}>
      <TopBar title={t('quorvane.moderation.muted-title')} backTestID="muted-back" />
      <FlatList
        {...scrollColumn}
        data={companies}
        keyExtractor={({ id }) => id}
        windowSize={LIST_WINDOW}
        renderItem={({ item }) => (
          <CompanyRow company={item} onUnmute={() => toggleMute({ companyId: item.id, muted: false })} />
        )}
        ListHeaderComponent={
          <AppText variant="small" tone="tertiary" style={styles.hint}>
            {t('quorvane.moderation.muted-hint')}
          </AppText>
        }
        ListEmptyComponent={<Nobody isPending={isPending} isError={isError} onRetry={refetch} />}
        refreshControl={<PullToRefresh onRefresh={refetch} />}
      />
    </View>
  );
}

interface NobodyProps {
  isPending: boolean;
  isError: boolean;
  onRetry: () => unknown;
}

function Nobody({ isPending, isError, onRetry }: NobodyProps) {
  const t = useT();
  if (isPending) return <Loading />;
  if (isError) return <Notice onRetry={onRetry} />;
  return (
    <Notice icon="volume-high-outline" text={t('quorvane.moderation.muted-empty')} testID="muted-empty" />
  );
}

function CompanyRow({ company, onUnmute }: { company: MutedCompany; onUnmute: () => void }) {
  const t = useT();
  const styles = useStyles();
  const { id: companyId, name, profilePhotoBlobId: blobId } = company;
  return (
    <View style={styles.row} testID={`muted-company-${companyId}`}>
      <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={44} />
      <AppText bold numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
      <Button
        variant="secondary"
        title={t('quorvane.moderation.muted-unmute')}
        onPress={onUnmute}
        testID={`muted-unmute-${companyId}`}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  hint: { paddingVertical: spacing.md },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  name: { flex: 1, flexBasis: 90 },
}));
