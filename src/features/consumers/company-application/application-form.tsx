import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickPhotosFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { LocationField } from '#/features/shared/location/location-field';
import {
  type ApplicationPhoto,
  type BusinessCategory,
  type CompanyApplication,
  type CompanyApplicationDraft,
  MAX_APPLICATION_DESCRIPTION,
  MAX_APPLICATION_NAME,
  MAX_APPLICATION_PHOTOS,
} from '#/modules/company-application';
import { MAX_ADDRESS_LENGTH } from '#/modules/company-content';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { CheckChips } from '#/ui/kit/check-chips';
import { useCloseWhile } from '#/ui/kit/form-area';
import { PhoneInput } from '#/ui/kit/phone-input';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

import { isComplete, toDraft } from './application-draft';
import { PhotoStrip } from './photo-strip';
import { showApplicationFailure } from './show-application-failure';
import { useSubmitCompanyApplication } from './use-submit-company-application';

interface ApplicationFormProps {
  /** One that was rejected, to be corrected; null for the first. */
  application: CompanyApplication | null;
  /** Undefined when they could not be read. */
  categories: readonly BusinessCategory[] | undefined;
  onReadCategories: () => unknown;
}

export function ApplicationForm({ application, categories, onReadCategories }: ApplicationFormProps) {
  const t = useT();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const { mutateAsync: submit, isPending } = useSubmitCompanyApplication();
  useCloseWhile(isPending);
  // What is being filled in stays, whatever is read meanwhile.
  const [rejected] = useState(application);
  const [draft, setDraft] = useState(() => toDraft(application));
  const [isAddingPhotos, setAddingPhotos] = useState(false);
  const { categoryIds, photos, location } = draft;
  const sendTitle = rejected ? 'quorvane.application.resend' : 'quorvane.application.send';

  const change = (edits: Partial<CompanyApplicationDraft>) =>
    setDraft((current) => ({ ...current, ...edits }));
  const addPhotos = async () => {
    setAddingPhotos(true);
    const picked = await pickPhotosFromLibrary(MAX_APPLICATION_PHOTOS - photos.length).finally(() =>
      setAddingPhotos(false),
    );
    const added = picked.map((photo): ApplicationPhoto => ({ kind: 'local', photo }));
    setDraft((current) => ({
      ...current,
      photos: [...current.photos, ...added].slice(0, MAX_APPLICATION_PHOTOS),
    }));
  };
  const send = async () => {
    try {
      await submit(draft);
      showAlert({
        title: t(rejected ? 'quorvane.application.resent' : 'quorvane.application.sent'),
        message: t('quorvane.application.sent-body'),
      });
      leave();
    } catch (error) {
      showApplicationFailure(error);
    }
  };

  return (
    <>
      {rejected ? (
        <BusinessCard
          tone="warning"
          title={t('quorvane.application.rejected')}
          testID="application-rejection-reason"
        >
          {rejected.rejectionReason ? <AppText>{rejected.rejectionReason}</AppText> : null}
          <AppText tone="secondary">{t('quorvane.application.rejected-hint')}</AppText>
        </BusinessCard>
      ) : (
        <AppText tone="secondary">{t('quorvane.application.intro')}</AppText>
      )}
      <BusinessField
        label={t('quorvane.application.name')}
        value={draft.name}
        onChangeText={(name) => change({ name })}
        placeholder={t('quorvane.application.name-placeholder')}
        maxLength={MAX_APPLICATION_NAME}
        testID="application-name"
      />
      <BusinessField
        label={t('quorvane.application.about')}
        hint={`${draft.description.length}/${MAX_APPLICATION_DESCRIPTION}`}
        value={draft.description}
        onChangeText={(description) => change({ description })}
        placeholder={t('quorvane.application.about-placeholder')}
        maxLength={MAX_APPLICATION_DESCRIPTION}
        multiline
        testID="application-description"
      />
      <LabelledField label={t('quorvane.application.categories')}>
        {categories ? (
          <CheckChips
            label={t('quorvane.application.categories')}
            options={categories.map(({ id, name }) => ({ value: id, label: name }))}
            values={categoryIds}
            onToggle={(id) => change({ categoryIds: toggleSelection(categoryIds, id) })}
            testID="application-category"
          />
        ) : (
          <FailedRead onRetry={onReadCategories} />
        )}
      </LabelledField>
      <LabelledField
        label={t('quorvane.application.business-photos', {
          count: photos.length,
          max: MAX_APPLICATION_PHOTOS,
        })}
      >
        <PhotoStrip
          photos={photos}
          onRemove={(removed) => change({ photos: photos.filter((photo) => photo !== removed) })}
          onAdd={() => void oneAtATime(addPhotos)}
        />
      </LabelledField>
      <BusinessField
        label={t('quorvane.application.address')}
        hint={t('quorvane.application.address-hint')}
        value={draft.address}
        onChangeText={(address) => change({ address })}
        placeholder={t('quorvane.application.address-placeholder')}
        maxLength={MAX_ADDRESS_LENGTH}
        autoCapitalize="sentences"
        testID="application-address"
      />
      <LabelledField label={t('quorvane.application.location')}>
        <LocationField
          value={location}
          onChange={(point) => change({ location: point })}
          testID="application-location"
        />
      </LabelledField>
      <LabelledField label={t('quorvane.application.whatsapp')}>
        <PhoneInput
          value={draft.contactWhatsApp}
          onChange={(contactWhatsApp) => change({ contactWhatsApp })}
          testID="application-whatsapp"
        />
      </LabelledField>
      <View>
        <BusinessField
          label={t('quorvane.application.instagram')}
          value={draft.instagram}
          onChangeText={(instagram) => change({ instagram })}
          placeholder={t('quorvane.application.instagram-placeholder')}
          maxLength={80}
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.handle}
          testID="application-instagram"
        />
        <AppText aria-hidden tone="secondary" maxFontSizeMultiplier={1.2} style={styles.atSign}>
          @
        </AppText>
      </View>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.application.verify-note')}
      </AppText>
      <BusinessButton
        title={t(isPending ? 'quorvane.common.sending' : sendTitle)}
        onPress={() => void oneAtATime(send)}
        disabled={isPending || isAddingPhotos || !isComplete(draft)}
        testID="application-submit"
      />
    </>
  );
}

const styles = StyleSheet.create({
  handle: { paddingLeft: 34 },
  // In the middle of the field's height.
  atSign: { position: 'absolute', left: 14, bottom: 15, lineHeight: 20 },
});
