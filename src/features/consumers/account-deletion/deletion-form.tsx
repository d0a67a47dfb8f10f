import { useState } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import {
  type AccountDeletionPreview,
  canSubmit,
  CONFIRMATION_WORD,
  type DeletionReauth,
  InvalidReauthError,
} from '#/modules/account-deletion';
import { describeFailure } from '#/queries/auth/describe-failure';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { TextField } from '#/ui/kit/text-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { DeletionSummary } from './deletion-summary';
import { IdentityCheck } from './identity-check';
import { useRequestAccountDeletion } from './use-request-account-deletion';

const REFUSAL_TEXTS: Record<string, TranslationKey> = {
  InvalidReauthError: 'quorvane.account-deletion.error.invalid-reauth',
  ConfirmationMismatchError: 'quorvane.account-deletion.error.mismatch',
  ReauthUnavailableError: 'quorvane.account-deletion.error.reauth-unavailable',
  DeletionRunningError: 'quorvane.account-deletion.error.running',
};

export function DeletionForm({ preview }: { preview: AccountDeletionPreview }) {
  const t = useT();
  const [notify, setNotify] = useState<'yes' | 'no' | null>(null);
  const [reauth, setReauth] = useState<DeletionReauth | null>(null);
  const [refusals, setRefusals] = useState(0);
  const [typed, setTyped] = useState('');
  const { mutateAsync: requestDeletion, isPending, error: failure } = useRequestAccountDeletion();
  const oneAtATime = useOneAtATime();

  const { error, errorParams } = describeFailure(
    failure,
    REFUSAL_TEXTS[failure?.name ?? ''] ?? 'quorvane.account-deletion.error.generic',
  );
  const isComplete = canSubmit({
    preview,
    typed,
    reauth,
    notifyClients: notify === null ? null : notify === 'yes',
  });

  const submit = async () => {
    if (!reauth) return;
    const request = {
      confirmation: typed,
      reauth,
      notifyClients: preview.askToNotifyClients && notify === 'yes',
    };
    await requestDeletion(request).catch((refusal) => {
      if (!(refusal instanceof InvalidReauthError)) return;
      // A proof that was refused is of no more use: the user starts that part over.
      setReauth(null);
      setRefusals((count) => count + 1);
    });
  };

  return (
    <>
      <AppText>{t('quorvane.account-deletion.intro')}</AppText>
      <DeletionSummary preview={preview} />
      {preview.askToNotifyClients ? (
        <BusinessCard title={t('quorvane.account-deletion.notify-title')} testID="delete-account-notify">
          <AppText variant="small" tone="tertiary">
            {t('quorvane.account-deletion.notify-hint')}
          </AppText>
          <ChoiceChips
            label={t('quorvane.account-deletion.notify-title')}
            options={[
              { value: 'yes', label: t('quorvane.account-deletion.notify-yes') },
              { value: 'no', label: t('quorvane.account-deletion.notify-no') },
            ]}
            value={notify}
            onChange={setNotify}
            testID="delete-account-notify"
          />
        </BusinessCard>
      ) : null}
      <AppText variant="small" tone="muted" testID="delete-account-timing">
        {t('quorvane.account-deletion.timing')}
      </AppText>
      <BusinessCard title={t('quorvane.account-deletion.verify-title')}>
        <IdentityCheck key={refusals} methods={preview.reauthMethods} reauth={reauth} onChange={setReauth} />
      </BusinessCard>
      <BusinessCard title={t('quorvane.account-deletion.type-title', { word: CONFIRMATION_WORD })}>
        <TextField
          placeholder={CONFIRMATION_WORD}
          aria-label={t('quorvane.account-deletion.type-title', { word: CONFIRMATION_WORD })}
          value={typed}
          onChangeText={setTyped}
          autoCapitalize="characters"
          autoCorrect={false}
          testID="delete-account-type"
        />
      </BusinessCard>
      {error ? <FailureText testID="delete-account-error">{t(error, errorParams)}</FailureText> : null}
      <Button
        variant="danger"
        title={t(isPending ? 'quorvane.common.one-moment' : 'quorvane.account-deletion.confirm')}
        onPress={() => oneAtATime(submit)}
        disabled={!isComplete}
        loading={isPending}
        testID="delete-account-confirm"
      />
    </>
  );
}
