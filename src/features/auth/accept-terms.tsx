import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useSignOut } from '#/features/shell/use-sign-out';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';

import { AuthScreen } from './auth-screen';
import { useAuthScreenStyles } from './auth-screen-styles';
import { FailureText } from './failure-text';
import { TermsCheckbox } from './terms-checkbox';
import { useOneAtATime } from './use-one-at-a-time';
import { useAcceptTerms } from './use-terms-gate';

export function AcceptTerms() {
  const t = useT();
  const styles = useAuthScreenStyles();
  const [isAgreed, setAgreed] = useState(false);
  const acceptTerms = useAcceptTerms();
  const signOut = useSignOut();
  const oneAtATime = useOneAtATime();

  return (
    <AuthScreen>
      <AppText role="heading" variant="heading">
        {t('quorvane.terms.title')}
      </AppText>
      <AppText variant="small" tone="tertiary" style={styles.subtitle}>
        {t('quorvane.terms.body')}
      </AppText>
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
