import { Redirect, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { useSessionStore } from '#/core/sessions/session-store';
import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { useShowFirstScreen } from '#/features/shared/account/use-show-first-screen';
import { Button } from '#/ui/kit/button';
import { CODE_LENGTH, CodeField } from '#/ui/kit/code-field';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { AuthScreen } from './auth-screen';
import { useAuthScreenStyles } from './auth-screen-styles';
import { useMergeAccount, useRequestMergeCode } from './use-merge-account';

export function MergeAccount() {
  const t = useT();
  const styles = useAuthScreenStyles();
  const router = useRouter();
  const showFirstScreen = useShowFirstScreen();
  const { phone = '' } = useLocalSearchParams<{ phone?: string }>();
  const [isSent, setSent] = useState(false);
  const [code, setCode] = useState('');
  const [error, setError] = useState<TranslationKey | null>(null);
  const requestCode = useRequestMergeCode();
  const mergeAccount = useMergeAccount();
  const oneAtATime = useOneAtATime();
  const isComplete = code.length === CODE_LENGTH;

  // No guard closes this screen, and a merge that was under way for whoever has left never ends.
  const hasSession = useSessionStore((state) => state.hasSession);
  const [hadSession] = useState(hasSession);
  useEffect(() => {
    if (hadSession && !hasSession) showFirstScreen();
  }, [hadSession, hasSession, showFirstScreen]);

  const send = () =>
    oneAtATime(async () => {
      setError(null);
      await requestCode.mutateAsync(phone).then(
        () => setSent(true),
        () => setError('quorvane.merge.error.send-code'),
      );
    });

  const confirm = () =>
    oneAtATime(async () => {
      if (!isComplete) return;
      setError(null);
      await mergeAccount.mutateAsync({ phone, code }).then(
        (isMerged) => (isMerged ? showFirstScreen() : setError('quorvane.auth.error.invalid-code')),
        () => setError('quorvane.merge.error.merge'),
      );
    });

  if (!phone) return <Redirect href="/" />;
  return (
    <AuthScreen
      title={t('quorvane.merge.title')}
      hint={t(isSent ? 'quorvane.merge.code-sent' : 'quorvane.merge.explain', { phone })}
    >
      {isSent && (
        <CodeField
          placeholder="123456"
          accessibilityLabel={t('quorvane.account-deletion.verify-code-label')}
          value={code}
          onChangeText={setCode}
          onSubmitEditing={confirm}
          error={error ? t(error) : undefined}
          autoFocus
          testID="merge-code-input"
        />
      )}
      {error && !isSent && <FailureText>{t(error)}</FailureText>}
      {isSent ? (
        <Button
          title={t('quorvane.merge.merge')}
          onPress={confirm}
          disabled={!isComplete}
          loading={mergeAccount.isPending}
          style={styles.button}
          testID="merge-confirm-button"
        />
      ) : (
        <Button
          title={t('quorvane.merge.send-code')}
          onPress={send}
          loading={requestCode.isPending}
          style={styles.button}
          testID="merge-send-button"
        />
      )}
      <Button
        variant="ghost"
        title={t('quorvane.common.not-now')}
        onPress={() => (router.canGoBack() ? router.back() : showFirstScreen())}
        testID="merge-cancel"
      />
    </AuthScreen>
  );
}
