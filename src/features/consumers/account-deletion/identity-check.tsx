import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import type { DeletionReauth } from '#/modules/account-deletion';
import { getGoogleIdToken, isGoogleSignInAvailable } from '#/modules/auth';
import { useRequestEmailCode } from '#/queries/auth/use-request-email-code';
import { useMyProfile } from '#/queries/profile/use-my-profile';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { CodeField } from '#/ui/kit/code-field';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { makeStyles } from '#/ui/theme/make-styles';

interface IdentityCheckProps {
  /** The ways that the server takes. */
  methods: readonly DeletionReauth['method'][];
  reauth: DeletionReauth | null;
  onChange: (reauth: DeletionReauth | null) => void;
}

/** Lets users prove who they are, by a code sent to their e-mail address or with Google. */
export function IdentityCheck({ methods, reauth, onChange }: IdentityCheckProps) {
  const t = useT();
  const byEmail = methods.includes('email-code');
  const byGoogle = methods.includes('google') && isGoogleSignInAvailable();

  if (!byEmail && !byGoogle) {
    return (
      <AppText tone="danger" testID="delete-account-reauth-unavailable">
        {t('quorvane.account-deletion.error.reauth-unavailable')}
      </AppText>
    );
  }
  if (reauth?.method === 'google') {
    return (
      <AppText tone="success" testID="delete-account-google-done">
        {t('quorvane.account-deletion.verify-google-done')}
      </AppText>
    );
  }
  return (
    <>
      {byEmail ? <EmailCheck code={reauth?.code ?? ''} onChange={onChange} /> : null}
      {byGoogle ? <GoogleCheck onChange={onChange} /> : null}
    </>
  );
}

function EmailCheck({ code, onChange }: { code: string } & Pick<IdentityCheckProps, 'onChange'>) {
  const t = useT();
  const styles = useStyles();
  const { data: profile } = useMyProfile();
  const email = profile?.email ?? '';
  const { requestCode, loading, error, errorParams } = useRequestEmailCode();
  const [isSent, setSent] = useState(false);
  const oneAtATime = useOneAtATime();

  const changeCode = (typed: string) => onChange(typed === '' ? null : { method: 'email-code', code: typed });
  return (
    <>
      {isSent ? (
        <>
          <AppText>{t('quorvane.account-deletion.verify-code-sent', { email })}</AppText>
          <CodeField
            label={t('quorvane.account-deletion.verify-code-label')}
            value={code}
            onChangeText={changeCode}
            style={styles.control}
            testID="delete-account-code"
          />
        </>
      ) : (
        <Button
          variant="secondary"
          title={t('quorvane.account-deletion.verify-send-code')}
          onPress={() => oneAtATime(async () => setSent(await requestCode(email)))}
          disabled={email === ''}
          loading={loading}
          style={styles.control}
          testID="delete-account-send-code"
        />
      )}
      {error ? <FailureText testID="delete-account-code-error">{t(error, errorParams)}</FailureText> : null}
    </>
  );
}

function GoogleCheck({ onChange }: Pick<IdentityCheckProps, 'onChange'>) {
  const t = useT();
  const styles = useStyles();
  const { mutate, isPending, isError } = useMutation({
    mutationFn: async () => {
      const idToken = await getGoogleIdToken();
      if (idToken !== null) onChange({ method: 'google', idToken });
    },
  });
  return (
    <>
      <Button
        variant="secondary"
        title={t('quorvane.account-deletion.verify-google')}
        onPress={() => mutate()}
        loading={isPending}
        style={styles.control}
        testID="delete-account-google"
      />
      {isError ? <FailureText>{t('quorvane.account-deletion.error.google')}</FailureText> : null}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  // Stands out from the card.
  control: { backgroundColor: colors.bg },
}));
