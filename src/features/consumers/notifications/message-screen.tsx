import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { notificationImageUrl } from '#/core/images/image-urls';
import { useLanguage, useT } from '#/core/texts/use-t';
import type { InboxNotification } from '#/modules/notifications';
import { timeAgo } from '#/ui/format/time-ago';
import { useNow } from '#/ui/format/use-now';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { Photo } from '#/ui/kit/photo';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useNotifications } from './use-notifications';

/** A notification that is a message of its own, in full. */
export function MessageScreen({ id }: { id: string }) {
  const { notifications } = useNotifications();
  const message = notifications.find((notification) => notification.id === id);
  return (
    <ScrollPage title={message?.title ?? ''} testID="message">
      {message ? <Message message={message} /> : <NoMessage key={id} />}
    </ScrollPage>
  );
}

function Message({ message }: { message: InboxNotification }) {
  const t = useT();
  const router = useRouter();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const [hasImageFailed, setImageFailed] = useState(false);
  const { id, body, footer, imageBlobId, bookingGroupId } = message;
  return (
    <>
      {imageBlobId && !hasImageFailed ? (
        <Photo
          alt={message.title}
          source={notificationImageUrl(id, imageBlobId)}
          onError={() => setImageFailed(true)}
          style={styles.image}
          testID="message-image"
        />
      ) : null}
      <AppText variant="small" tone="tertiary">
        {timeAgo(message.createdAt, useNow(), language)}
      </AppText>
      <AppText selectable style={styles.body} testID="message-body">
        {body}
      </AppText>
      {footer ? (
        <AppText tone="secondary" style={styles.footer} testID="message-footer">
          {footer}
        </AppText>
      ) : null}
      {bookingGroupId ? (
        <Button
          variant="secondary"
          icon={<Ionicons name="calendar-outline" size={20} color={colors.text} />}
          title={t('quorvane.visit.title')}
          onPress={() => router.push({ pathname: '/cita/[id]', params: { id: bookingGroupId } })}
          testID="message-open-visit"
        />
      ) : null}
    </>
  );
}

/** The inbox doesn't hold it. A sync that began before the message was sent may be why, so one more is made. */
function NoMessage() {
  const t = useT();
  const { isPending, isError, isSyncFailed, refetch } = useNotifications();
  const [wasRefetched, setRefetched] = useState(false);
  const hasInbox = !isPending && !isError;
  useEffect(() => {
    if (hasInbox) void refetch().then(() => setRefetched(true));
  }, [hasInbox, refetch]);

  if (isError) return <Notice onRetry={refetch} />;
  if (isPending || !wasRefetched) return <Loading />;
  return (
    <Notice
      icon={isSyncFailed ? undefined : 'notifications-outline'}
      text={t(isSyncFailed ? 'quorvane.cash.offline' : 'quorvane.waitlist.state.gone')}
      testID="message-missing"
    />
  );
}

const useStyles = makeStyles((colors) => ({
  image: { width: '100%', aspectRatio: 4 / 3, borderRadius: radii.md, backgroundColor: colors.surfaceMuted },
  body: { lineHeight: 22 },
  footer: { fontStyle: 'italic' },
}));
