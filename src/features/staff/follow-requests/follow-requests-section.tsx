import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useFollowRequests } from '#/queries/follow-requests/use-follow-requests';
import { BusinessCard } from '#/ui/business/business-card';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { FollowRequestCard } from './follow-request-card';

/** Who asks to follow the company, and is let in or not. */
export function FollowRequestsSection({ companyId }: { companyId: string }) {
  const t = useT();
  const requests = useFollowRequests(companyId);
  const scroll = useBodyScroll({ onRefresh: requests.refetch });
  if (requests.isPending) return <Loading />;
  const list = requests.data ?? [];
  return (
    <>
      {requests.isSyncFailed && (
        <OfflineStrip text={t('quorvane.follow-requests.offline')} testID="follow-requests-offline" />
      )}
      <FlatList
        {...scroll}
        data={list}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <FollowRequestCard companyId={companyId} request={item} />}
        ListHeaderComponent={
          list.length > 0 ? (
            <AppText tone="secondary" testID="follow-requests-count">
              {t('quorvane.follow-requests.count', { n: list.length })}
            </AppText>
          ) : null
        }
        ListEmptyComponent={
          requests.isError ? (
            <Notice onRetry={requests.refetch} />
          ) : (
            <Notice
              icon="person-add-outline"
              title={t('quorvane.follow-requests.empty')}
              text={t('quorvane.follow-requests.empty-hint')}
              testID="follow-requests-empty"
            />
          )
        }
        ListFooterComponent={
          <BusinessCard title={t('quorvane.follow-requests.accept-effect')}>
            <AppText variant="small" tone="secondary">
              {t('quorvane.follow-requests.accept-effect-hint')}
            </AppText>
          </BusinessCard>
        }
        contentContainerStyle={[scroll.contentContainerStyle, styles.list]}
        windowSize={LIST_WINDOW}
      />
    </>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.md } });
