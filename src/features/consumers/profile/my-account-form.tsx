import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { HttpError } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { offerMerge } from '#/features/consumers/auth/offer-merge';
import { PhoneTakenError } from '#/modules/auth';
import { useMyProfile, useUpdateMyProfile } from '#/queries/profile/use-my-profile';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { PhoneInput } from '#/ui/kit/phone-input';
import { showWriteFailure } from '#/ui/kit/show-write-failure';
import { TextField } from '#/ui/kit/text-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { radii, spacing } from '#/ui/theme/scales';

import { applyEdits, type ProfileEdits } from './profile-edits';

const NO_EDITS: ProfileEdits = { name: null, phone: null };

export function MyAccountForm() {
  const t = useT();
  const { data: profile, isPending, refetch } = useMyProfile();
  const updateProfile = useUpdateMyProfile();
  const [edits, setEdits] = useState(NO_EDITS);
  const oneAtATime = useOneAtATime();
  const { changes, isChanged, isValid } = applyEdits(profile, edits);

  const save = () =>
    oneAtATime(async () => {
      if (!isChanged || !isValid) return;
      try {
        await updateProfile.mutateAsync(changes);
        // What was typed meanwhile stays.
        setEdits((current) => (current === edits ? NO_EDITS : current));
      } catch (error) {
        if (error instanceof PhoneTakenError) return offerMerge();
        // Only what the server has looked at can be wrong.
        const isRefused = error instanceof HttpError && error.status < 500;
        const message = t(
          isRefused ? 'quorvane.settings.profile-save-failed-detail' : 'quorvane.common.try-again-later',
        );
        showWriteFailure(error, { title: t('quorvane.settings.profile-save-failed'), message });
      }
    });

  if (isPending) return <Loading />;
  if (!profile) return <Notice text={t('quorvane.operations.load-failed')} onRetry={refetch} />;
  return (
    <BusinessCard title={t('quorvane.settings.my-account')} style={styles.card}>
      {profile.email && <AppText tone="secondary">{profile.email}</AppText>}
      <TextField
        label={t('quorvane.settings.name')}
        placeholder={t('quorvane.settings.name-placeholder')}
        value={edits.name ?? profile.name ?? ''}
        onChangeText={(typed) => setEdits((current) => ({ ...current, name: typed }))}
        onSubmitEditing={save}
        autoComplete="name"
        testID="settings-name"
      />
      <AppText variant="small" tone="secondary" style={styles.label}>
        {t('quorvane.settings.phone')}
      </AppText>
      <PhoneInput
        value={edits.phone ?? profile.phone ?? ''}
        onChange={(typed) => setEdits((current) => ({ ...current, phone: typed }))}
        onSubmitEditing={save}
        autoComplete="tel"
        testID="settings-phone"
      />
      {isChanged && (
        <Button
          title={t(updateProfile.isPending ? 'quorvane.common.saving' : 'quorvane.common.save')}
          onPress={save}
          disabled={!isValid || updateProfile.isPending}
          style={styles.save}
          testID="settings-save"
        />
      )}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: spacing.lg, gap: spacing.md },
  label: { fontWeight: '600', marginBottom: -spacing.sm },
  save: { minHeight: 44, borderRadius: radii.pill },
});
