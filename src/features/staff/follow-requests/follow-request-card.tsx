import { StyleSheet, View } from 'react-native';

import { isMissing } from '#/core/http/http-error';
import { t as textNow } from '#/core/texts/t';
import { useLanguage, useT } from '#/core/texts/use-t';
import type { FollowRequest } from '#/modules/follow-requests';
import { useRespondFollowRequest } from '#/queries/follow-requests/use-follow-requests';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ButtonRow } from '#/ui/business/button-row';
import { timeAgo } from '#/ui/format/time-ago';
import { useNow } from '#/ui/format/use-now';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { showWriteFailure } from '#/ui/kit/show-write-failure';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

interface FollowRequestCardProps {
  companyId: string;
  request: FollowRequest;
}

export function FollowRequestCard({ companyId, request }: FollowRequestCardProps) {
  const t = useT();
  const when = timeAgo(request.requestedAt, useNow(), useLanguage());
  const { mutateAsync: respond, isPending } = useRespondFollowRequest(companyId, request.id);
  const oneAtATime = useOneAtATime();
  const name = request.name ?? t('quorvane.follow-requests.no-name');
  const answer = (accept: boolean) => oneAtATime(() => respond(accept).catch(tellOfFailure));

  return (
    <BusinessCard testID={`follow-request-${request.id}`}>
      <View style={styles.person}>
        <AccountAvatar photo={null} name={name} size={44} />
        <View style={styles.texts}>
          <AppText bold>{name}</AppText>
          <AppText variant="small" tone="tertiary">
            {t('quorvane.follow-requests.asked', { when })}
          </AppText>
        </View>
      </View>
      <ButtonRow wraps>
        <BusinessButton
          title={t('quorvane.follow-requests.accept')}
          disabled={isPending}
          onPress={() => void answer(true)}
          testID={`follow-request-accept-${request.id}`}
        />
        <BusinessButton
          variant="secondary"
          title={t('quorvane.follow-requests.reject')}
          disabled={isPending}
          onPress={() => void answer(false)}
          testID={`follow-request-reject-${request.id}`}
        />
      </ButtonRow>
    </BusinessCard>
  );
}

function tellOfFailure(error: unknown): void {
  const title = textNow('quorvane.follow-requests.respond-failed');
  const reason = isMissing(error) ? 'gone' : 'respond-failed-detail';
  const message = textNow(`quorvane.follow-requests.${reason}`);
  showWriteFailure(error, { title, message });
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
