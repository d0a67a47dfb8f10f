/*
 * Lets a company edit its description, address, WhatsApp number and location, each with its own
 * save button, so one can be saved while the others stay unsaved. The stored values come from
 * three places: the profile passed in, the privacy record, which also holds the address, and the
 * location query. useCompanySettingEdits takes them together and gives back a value, a change
 * function and a save state for each, plus one isDirty for the parent. The photo row, a link to
 * the privacy page and the post figures stand around these fields.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { useT } from '#/core/texts/use-t';
import { LocationField } from '#/features/shared/location/location-field';
import { hasLocation, MAX_ADDRESS_LENGTH, MAX_COMPANY_DESCRIPTION } from '#/modules/company-content';
import type { CompanyProfile } from '#/modules/company-profile';
import { useCompanyLocation } from '#/queries/company-settings/use-company-location';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { PhoneInput } from '#/ui/kit/phone-input';
import { useColors } from '#/ui/theme/use-colors';

import { AwaitedSetting } from './awaited-setting';
import { CompanyPhotoRow } from './company-photo-row';
import { CompanyStats } from './company-stats';
import { SaveSettingButton } from './save-setting-button';
import { useCompanyPrivacy } from './use-company-privacy';
import { useCompanySettingEdits } from './use-company-setting-edits';

interface CompanySettingsProps {
  profile: CompanyProfile;
  /**
   * Hears the state on mounting too, not just when it changes.
   */
  onDirtyChange?: (isDirty: boolean) => void;
}

export function CompanySettings({ profile, onDirtyChange }: CompanySettingsProps) {
  const t = useT();
  const router = useRouter();
  const { text, warningText } = useColors();
  // The address is part of the privacy record, so this is the same query that the privacy switches
  // use.
  const privacyQuery = useCompanyPrivacy();
  const locationQuery = useCompanyLocation();
  // These are the stored values that edits are measured against. A missing address or number
  // becomes an empty string, since the text fields need one, and a location record without a
  // usable position becomes null, which brings up the text about the missing location. While the
  // address or location is still being read, the same fallbacks stand in, but AwaitedSetting hides
  // those fields until there is data.
  const { description, address, whatsApp, location, isDirty } = useCompanySettingEdits({
    description: profile.description,
    address: privacyQuery.data?.address ?? '',
    whatsApp: profile.contactWhatsApp ?? '',
    location: locationQuery.data && hasLocation(locationQuery.data) ? locationQuery.data : null,
  });
  // Runs again when the callback itself changes, so a parent should pass a stable function to
  // avoid being told the same state repeatedly. The callback's result becomes the effect's result,
  // which React takes for a cleanup, so it should return nothing.
  useEffect(() => onDirtyChange?.(isDirty), [onDirtyChange, isDirty]);

  // A description of blanks alone can't be saved: three spaces trim to an empty string and disable
  // the button. The address may be emptied, so its button has no such check. Its hint speaks of a
  // missing address only if both the field and the stored record are empty; clearing a stored
  // address keeps the usual hint until that is saved.
  return (
    <>
      <SectionTitle title={t('quorvane.settings.company', { name: profile.name })} />
      <CompanyPhotoRow profile={profile} />

      <BusinessField
        label={t('quorvane.settings.description')}
        value={description.value}
        onChangeText={description.change}
        maxLength={MAX_COMPANY_DESCRIPTION}
        hint={`${description.value.length}/${MAX_COMPANY_DESCRIPTION}`}
        multiline
        testID="settings-company-description"
      />
      <SaveSettingButton
        setting={description}
        title="quorvane.settings.save-description"
        disabled={!description.value.trim()}
        testID="settings-company-save-description"
      />

      <LabelledField label={t('quorvane.settings.address')}>
        <AwaitedSetting
          query={privacyQuery}
          offlineText={t('quorvane.settings.address-offline')}
          failureText={t('quorvane.settings.address-load-failed')}
          testID="settings-company-address"
        >
          <BusinessField
            aria-label={t('quorvane.settings.address')}
            value={address.value}
            onChangeText={address.change}
            placeholder={t('quorvane.application.address-placeholder')}
            maxLength={MAX_ADDRESS_LENGTH}
            hint={t(
              address.value || privacyQuery.data?.address
                ? 'quorvane.application.address-hint'
                : 'quorvane.settings.address-missing',
            )}
            testID="settings-company-address"
          />
          <SaveSettingButton
            setting={address}
            title="quorvane.settings.save-address"
            testID="settings-company-save-address"
          />
        </AwaitedSetting>
      </LabelledField>

      <LabelledField
        label={t('quorvane.settings.contact-whatsapp')}
        hint={t('quorvane.settings.contact-whatsapp-hint')}
      >
        <PhoneInput value={whatsApp.value} onChange={whatsApp.change} testID="settings-company-whatsapp" />
      </LabelledField>
      <SaveSettingButton
        setting={whatsApp}
        title="quorvane.settings.save-whatsapp"
        testID="settings-company-save-whatsapp"
      />

      <LabelledField label={t('quorvane.location.title')}>
        <AwaitedSetting
          query={locationQuery}
          offlineText={t('quorvane.location.offline')}
          failureText={t('quorvane.location.load-failed')}
          testID="settings-company-location"
        >
          <LocationField
            value={location.value}
            onChange={location.change}
            autoLocate={false}
            testID="settings-company-location"
          />
          {!location.value && (
            <AppText variant="small" style={{ color: warningText }}>
              {t('quorvane.location.missing')}
            </AppText>
          )}
          <SaveSettingButton
            setting={location}
            title="quorvane.location.save"
            testID="settings-company-save-location"
          />
        </AwaitedSetting>
      </LabelledField>

      <BusinessCard rows>
        <BusinessRow
          left={<Ionicons name="lock-closed-outline" size={22} color={text} />}
          title={t('quorvane.privacy.title')}
          subtitle={t('quorvane.privacy.row-hint')}
          onPress={() => router.push('/privacy')}
          testID="settings-company-privacy"
        />
      </BusinessCard>
      <CompanyStats profile={profile} />
    </>
  );
}
