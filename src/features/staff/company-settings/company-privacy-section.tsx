/*
 * Draws the privacy switches of the acting company and writes each turn of a switch to the server
 * at once, without a save button. The query already has the pending switches laid over its data,
 * so a switch moves right away and returns by itself if its write fails. That is why no state is
 * kept here: the section draws what useCompanyPrivacy gives and reports failures.
 */
import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { PrivacySwitches } from '#/modules/company-content';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { AppText } from '#/ui/kit/app-text';
import { Switch } from '#/ui/kit/switch';
import { useColors } from '#/ui/theme/use-colors';

import { AwaitedSetting } from './awaited-setting';
import { tellOfSettingFailure } from './tell-of-setting-failure';
import { useCompanyPrivacy, useUpdateCompanyPrivacy } from './use-company-privacy';

/** Who may find the company, and where its address shows. */
export function CompanyPrivacySection() {
  const t = useT();
  const { warningText } = useColors();
  const privacy = useCompanyPrivacy();
  const { mutateAsync: update } = useUpdateCompanyPrivacy();
  // Sends just the switch that was turned, so that it can't overwrite another one still on its
  // way. The catch handles the rejection of mutateAsync, which the callers below drop with void.
  const turn = (turned: Partial<PrivacySwitches>) =>
    update(turned).catch((error) => tellOfSettingFailure(error, 'quorvane.privacy.save-failed'));

  // The name is both the field that is read and the one that is written, so turning isPrivate on
  // sends { isPrivate: true }. These rows are built even while the data is awaited, hence the
  // fallback to false, which AwaitedSetting keeps from being seen.
  const row = (name: keyof PrivacySwitches, title: string, subtitle: string, testID: string) => (
    <BusinessRow
      title={title}
      subtitle={subtitle}
      right={
        <Switch
          label={title}
          value={privacy.data?.[name] ?? false}
          onChange={(isOn) => void turn({ [name]: isOn })}
          testID={testID}
        />
      }
    />
  );
  /** Of a switch that means nothing without an address. */
  const addressHint = (hint: string) => (privacy.data?.address ? hint : t('quorvane.privacy.needs-address'));

  // The rows stay usable without an address; only their subtitle changes to say that one is
  // needed. The explainer at the end follows the pending switch, so it appears as soon as
  // isPrivate is turned on.
  return (
    <AwaitedSetting
      query={privacy}
      offlineText={t('quorvane.privacy.offline')}
      failureText={t('quorvane.privacy.load-failed')}
      testID="privacy"
    >
      <BusinessCard rows title={t('quorvane.privacy.who-finds-you')}>
        {row(
          'isPrivate',
          t('quorvane.privacy.private'),
          t('quorvane.privacy.private-hint'),
          'privacy-private',
        )}
      </BusinessCard>
      <BusinessCard rows title={t('quorvane.privacy.what-shows')}>
        {row(
          'showAddressInProfile',
          t('quorvane.privacy.address-in-profile'),
          addressHint(t('quorvane.privacy.address-in-profile-hint')),
          'privacy-address-in-profile',
        )}
        {row(
          'addressInPostsDefault',
          t('quorvane.privacy.address-in-posts'),
          addressHint(t('quorvane.privacy.address-in-posts-hint')),
          'privacy-address-in-posts',
        )}
      </BusinessCard>
      <BusinessCard rows tone="warning">
        <BusinessRow
          left={<Ionicons aria-hidden name="location-outline" size={22} color={warningText} />}
          title={t('quorvane.privacy.exact-location')}
          subtitle={t('quorvane.privacy.exact-location-hint')}
        />
      </BusinessCard>
      {privacy.data?.isPrivate && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.privacy.private-explainer')}
        </AppText>
      )}
    </AwaitedSetting>
  );
}
