import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { AuthScreen } from '#/features/consumers/auth/auth-screen';
import { useSignOut } from '#/features/shared/account/use-sign-out';
import { DeletionRunningError, formatDeletionWhen } from '#/modules/account-deletion';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { useAccountDeletionGate, useCancelAccountDeletion } from './use-account-deletion-gate';

/** Stands in place of the app until the deletion is cancelled. */
export function DeletionPendingPanel() {
  const t = useT();
  const language = useLanguage();
  const { status } = useAccountDeletionGate(true);
  const { mutateAsync: cancel, isPending: isCancelling, error } = useCancelAccountDeletion();
  const { mutate: signOut, isPending: isSigningOut } = useSignOut();
  const oneAtATime = useOneAtATime();
  const companyNames = status?.companyNames ?? [];
  return (
    <View style={{ flex: 1 }} testID="deletion-pending-screen">
      <AuthScreen title={t('quorvane.account-deletion.pending-title')}>
        <AppText testID="deletion-pending-body">
          {t('quorvane.account-deletion.pending-body', {
            date: formatDeletionWhen(status?.nextRunAt ?? '', language),
          })}
        </AppText>
        {companyNames.length > 0 ? (
          <AppText testID="deletion-pending-companies">
            {t('quorvane.account-deletion.pending-company', { names: companyNames.join(', ') })}
          </AppText>
        ) : null}
        <AppText variant="small" tone="muted">
          {t('quorvane.account-deletion.pending-cancel-hint')}
        </AppText>
        {error ? (
          <FailureText testID="deletion-pending-error">
            {t(
              error instanceof DeletionRunningError
                ? 'quorvane.account-deletion.error.running'
                : 'quorvane.account-deletion.pending-cancel-error',
            )}
          </FailureText>
        ) : null}
        <Button
          title={t(isCancelling ? 'quorvane.common.one-moment' : 'quorvane.account-deletion.pending-cancel')}
          onPress={() => oneAtATime(() => cancel().catch(() => {}))}
          loading={isCancelling}
          testID="deletion-pending-cancel"
        />
        <Button
          variant="ghost"
          title={t('quorvane.settings.sign-out')}
          onPress={() => signOut()}
          disabled={isSigningOut}
          testID="deletion-pending-sign-out"
        />
      </AuthScreen>
    </View>
  );
}
