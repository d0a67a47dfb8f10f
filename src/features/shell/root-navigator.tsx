import { Stack } from 'expo-router';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { useSessionStore } from '#/core/sessions/session-store';
import { useIsSignedIn } from '#/core/sessions/use-is-signed-in';
import { useAccountDeletionGate } from '#/features/consumers/account-deletion/use-account-deletion-gate';
import { useTermsGate } from '#/features/consumers/auth/use-terms-gate';
import { useModerationBootstrap } from '#/features/shared/moderation/use-moderation-bootstrap';
import { useRefreshFollowingOnFollow } from '#/queries/follows/use-refresh-following-on-follow';

import { useSplashRelease } from './start-up/splash';
import { useAbortReadsOnResume } from './start-up/use-abort-reads-on-resume';
import { useAccountsBootstrap } from './start-up/use-accounts-bootstrap';
import { useOtaUpdates } from './start-up/use-ota-updates';
import { usePendingActionsFlush } from './start-up/use-pending-actions-flush';
import { useStartupGate } from './start-up/use-startup-gate';
import { usePushNotifications } from './use-push-notifications';
import { useSessionExpiry } from './use-session-expiry';

/**
 * Chooses the first screen, and moves people on when something changes: after signing in or out, nobody else
 * navigates. Exactly one of the guarded entries holds at any time.
 */
export function RootNavigator() {
  const hasSession = useSessionStore((state) => state.hasSession);
  const isSignedIn = useIsSignedIn();
  // Their first steps run in this order too.
  useAccountsBootstrap(isSignedIn);
  useSessionExpiry();
  useOtaUpdates();
  useAbortReadsOnResume();
  usePendingActionsFlush(isSignedIn);
  useModerationBootstrap(isSignedIn);
  useRefreshFollowingOnFollow(isSignedIn);
  const { mustAccept } = useTermsGate(isSignedIn);
  const { pending: isDeletionPending } = useAccountDeletionGate(isSignedIn);
  const isReady = useStartupGate(isSignedIn);
  useSplashRelease(isReady);
  usePushNotifications(isSignedIn && isReady);

  if (!isReady) return <StartupPlaceholder />;
  const mayUseApp = isSignedIn && !isDeletionPending;
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Protected guard={hasSession && !isSignedIn}>
        <Stack.Screen name="complete-profile" />
      </Stack.Protected>
      <Stack.Protected guard={isSignedIn && isDeletionPending}>
        <Stack.Screen name="account-deletion-pending" />
      </Stack.Protected>
      <Stack.Protected guard={mayUseApp && mustAccept}>
        <Stack.Screen name="accept-terms" />
      </Stack.Protected>
      <Stack.Protected guard={mayUseApp && !mustAccept}>
        <Stack.Screen name="(app)" />
      </Stack.Protected>
      <Stack.Protected guard={!hasSession}>
        <Stack.Screen name="(auth)" />
      </Stack.Protected>
      <Stack.Screen name="merge-account" />
      <Stack.Screen name="p/[postId]" />
    </Stack>
  );
}
