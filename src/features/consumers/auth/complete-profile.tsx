import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useSignOut } from '#/features/shared/account/use-sign-out';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { PhoneInput } from '#/ui/kit/phone-input';
import { TextField } from '#/ui/kit/text-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { AuthScreen } from './auth-screen';
import { useAuthScreenStyles } from './auth-screen-styles';
import { isWholePhone } from './is-whole-phone';
import { offerMerge } from './offer-merge';
import { useCompleteProfile } from './use-complete-profile';

const MIN_NAME_LENGTH = 2;

export function CompleteProfile() {
  const t = useT();
  const styles = useAuthScreenStyles();
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const { completeProfile, loading, error } = useCompleteProfile();
  const signOut = useSignOut();
  const oneAtATime = useOneAtATime();

  const trimmedName = name.trim();
  const isValid = trimmedName.length >= MIN_NAME_LENGTH && isWholePhone(phone);
  const canSubmit = isValid && !signOut.isPending;

  const handleSubmit = () => {
    if (!canSubmit) return;
    void oneAtATime(async () => {
      if ((await completeProfile(trimmedName, phone)) === 'phone-taken') offerMerge();
    });
  };

  return (
    <AuthScreen title={t('quorvane.auth.complete-profile')} hint={t('quorvane.auth.complete-profile-hint')}>
      <TextField
        placeholder={t('quorvane.settings.name-placeholder')}
        value={name}
        onChangeText={setName}
        onSubmitEditing={handleSubmit}
        autoComplete="name"
        testID="complete-profile-name-input"
      />
      <PhoneInput
        value={phone}
        onChange={setPhone}
        onSubmitEditing={handleSubmit}
        autoComplete="tel"
        testID="complete-profile-phone-input"
      />
      {error && <FailureText>{t(error)}</FailureText>}
      <Button
        title={t('quorvane.common.continue')}
        onPress={handleSubmit}
        disabled={!canSubmit}
        loading={loading}
        style={styles.button}
        testID="complete-profile-submit-button"
      />
      <Button
        variant="ghost"
        title={t('quorvane.settings.sign-out')}
        onPress={() => signOut.mutate()}
        disabled={signOut.isPending || loading}
        testID="complete-profile-sign-out"
      />
    </AuthScreen>
  );
}
