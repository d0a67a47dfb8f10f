import { FlatList, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { TopBar } from '#/ui/layout/top-bar';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { makeStyles } from '#/ui/theme/make-styles';

import { NotificationRow } from './notification-row';
import { useAnswerNotification } from './use-answer-notification';
import { useNotificationOpener } from './use-notification-opener';
import { useNotifications } from './use-notifications';
import { useReadOnOpening } from './use-read-on-opening';

export function NotificationsScreen() {
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <TopBar title={t('quorvane.notifications.title')} backTestID="notifications-back" />
      <Inbox />
    </View>
  );
}

function Inbox() {
  const t = useT();
  const styles = useStyles();
  const scrollColumn = useScrollColumn();
  const inbox = useNotifications();
  const unreadIds = useReadOnOpening(inbox);
  const openerOf = useNotificationOpener();
  const { notifications, isPending, isError, refetch } = inbox;
  const { busyIds, answerNotification } = useAnswerNotification();

  if (isPending) return <Loading />;
  return (
    <FlatList
      {...scrollColumn}
      contentContainerStyle={[scrollColumn.contentContainerStyle, styles.edgeToEdge]}
      data={notifications}
      keyExtractor={({ id }) => id}
      windowSize={LIST_WINDOW}
      renderItem={({ item }) => (
        <NotificationRow
          notification={item}
          wasUnread={unreadIds.has(item.id)}
          busy={busyIds.has(item.id)}
          onPress={openerOf(item)}
          onConfirm={() => answerNotification(item, 'confirm')}
          onCancel={() => answerNotification(item, 'cancel')}
        />
      )}
      ListEmptyComponent={
        isError ? (
          <Notice onRetry={refetch} />
        ) : (
          <Notice icon="notifications-outline" text={t('quorvane.notifications.empty')} />
        )
      }
      refreshControl={<PullToRefresh onRefresh={refetch} />}
      testID="notifications-list"
    />
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  edgeToEdge: { paddingHorizontal: 0 },
}));
