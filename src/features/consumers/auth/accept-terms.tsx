import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useSignOut } from '#/features/shared/account/use-sign-out';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { AuthScreen } from './auth-screen';
import { useAuthScreenStyles } from './auth-screen-styles';
import { TermsCheckbox } from './terms-checkbox';
import { useAcceptTerms } from './use-terms-gate';

export function AcceptTerms() {
  const t = useT();
  const styles = useAuthScreenStyles();
  const [isAgreed, setAgreed] = useState(false);
  const acceptTerms = useAcceptTerms();
  const signOut = useSignOut();
  const oneAtATime = useOneAtATime();

  return (
    <AuthScreen title={t('quorvane.terms.title')} hint={t('quorvane.terms.body')}>
      <TermsCheckbox checked={isAgreed} onChange={setAgreed} testID="accept-terms-checkbox" />
      {acceptTerms.isError && <FailureText>{t('quorvane.terms.error')}</FailureText>}
      <Button
        title={t('quorvane.common.continue')}
        onPress={() => void oneAtATime(() => acceptTerms.mutateAsync().catch(() => {}))}
        disabled={!isAgreed || signOut.isPending}
        loading={acceptTerms.isPending}
        style={styles.button}
        testID="accept-terms-submit"
      />
      <Button
        variant="ghost"
        title={t('quorvane.settings.sign-out')}
        onPress={() => signOut.mutate()}
        disabled={signOut.isPending}
        testID="accept-terms-sign-out"
      />
    </AuthScreen>
  );
}
