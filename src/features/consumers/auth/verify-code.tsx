import { Redirect, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { Button } from '#/ui/kit/button';
import { CODE_LENGTH, CodeField } from '#/ui/kit/code-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { AuthScreen } from './auth-screen';
import { useAuthScreenStyles } from './auth-screen-styles';
import { useVerifyEmailCode } from './use-verify-email-code';

export function VerifyCode() {
  const t = useT();
  const styles = useAuthScreenStyles();
  const router = useRouter();
  const { email } = useLocalSearchParams<{ email?: string }>();
  const [code, setCode] = useState('');
  const { verifyCode, loading, error, errorParams } = useVerifyEmailCode();
  const oneAtATime = useOneAtATime();
  const isValid = code.length === CODE_LENGTH;

  // Nothing was sent to anybody.
  if (!email) return <Redirect href="/login" />;

  const handleSubmit = () => {
    if (isValid) void oneAtATime(() => verifyCode(email, code));
  };
  const goBack = () => {
    if (router.canGoBack()) router.back();
    else router.replace('/login');
  };

  return (
    <AuthScreen title={t('quorvane.auth.confirm-code')} hint={t('quorvane.auth.code-sent', { email })}>
      <CodeField
        placeholder="123456"
        accessibilityLabel={t('quorvane.account-deletion.verify-code-label')}
        value={code}
        onChangeText={setCode}
        onSubmitEditing={handleSubmit}
        error={error ? t(error, errorParams) : undefined}
        autoFocus
        testID="verify-code-input"
      />
      <Button
        title={t('quorvane.common.confirm')}
        onPress={handleSubmit}
        disabled={!isValid}
        loading={loading}
        style={styles.button}
        testID="verify-code-submit-button"
      />
      <Button
        variant="ghost"
        title={t('quorvane.common.back')}
        onPress={goBack}
        disabled={loading}
        testID="verify-code-back-button"
      />
    </AuthScreen>
  );
}
