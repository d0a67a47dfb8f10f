import Ionicons from '@expo/vector-icons/Ionicons';
import { type Href, Link, type LinkProps } from 'expo-router';
import type { ComponentProps } from 'react';

import { SUPPORTED_LANGUAGES } from '#/core/texts/language';
import { useLanguage, useT } from '#/core/texts/use-t';
import { legalUrl } from '#/features/consumers/legal/legal-url';
import { useOpenLegal } from '#/features/consumers/legal/use-open-legal';
import { useSignOut } from '#/features/shared/account/use-sign-out';
import { NEARBY_RADIUS_OPTIONS_KM } from '#/modules/companies';
import { useNearbyRadius, useSetNearbyRadius } from '#/queries/discover/nearby-radius';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { Pressable } from '#/ui/kit/pressable';
import { showAlert } from '#/ui/kit/show-alert';
import { Text } from '#/ui/kit/text';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useChangeLanguage } from './use-change-language';

export function Settings() {
  const t = useT();
  return (
    <ScrollPage title={t('quorvane.settings.title')} testID="settings">
      <LanguageSection />
      <NearbyRadiusSection />
      <AlertsSection />
      <ModerationSection />
      <LegalSection />
      <DeleteAccountSection />
      <SignOutButton />
    </ScrollPage>
  );
}

function LanguageSection() {
  const t = useT();
  const language = useLanguage();
  const { mutate: changeLanguage } = useChangeLanguage();
  const title = t('quorvane.settings.language');
  return (
    <BusinessCard title={title}>
      <ChoiceChips
        label={title}
        options={SUPPORTED_LANGUAGES.map((code) => ({ value: code, label: t(`quorvane.language.${code}`) }))}
        value={language}
        onChange={changeLanguage}
        testID="settings-language"
      />
    </BusinessCard>
  );
}

function NearbyRadiusSection() {
  const t = useT();
  const { data: radius } = useNearbyRadius();
  const { mutate: setRadius } = useSetNearbyRadius();
  const title = t('quorvane.settings.nearby');
  return (
    <BusinessCard title={title}>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.settings.nearby-hint')}
      </AppText>
      <ChoiceChips
        label={title}
        options={NEARBY_RADIUS_OPTIONS_KM.map((km) => ({
          value: km,
          label: t('quorvane.common.km', { km }),
        }))}
        value={radius}
        onChange={setRadius}
        testID="settings-radius"
      />
    </BusinessCard>
  );
}

function AlertsSection() {
  const t = useT();
  return (
    <BusinessCard rows title={t('quorvane.alerts.section')}>
      <LinkRow label={t('quorvane.alerts.title')} href="/alert-preferences" testID="settings-alerts" />
    </BusinessCard>
  );
}

function ModerationSection() {
  const t = useT();
  return (
    <BusinessCard rows title={t('quorvane.moderation.settings-title')}>
      <LinkRow
        label={t('quorvane.moderation.muted-title')}
        href="/muted-companies"
        testID="settings-muted-companies"
      />
    </BusinessCard>
  );
}

function LegalSection() {
  const t = useT();
  const language = useLanguage();
  const openLegal = useOpenLegal();
  return (
    <BusinessCard rows title={t('quorvane.settings.legal')}>
      {(['terms', 'privacy'] as const).map((page) => (
        <LinkRow
          key={page}
          label={t(`quorvane.legal.${page}`)}
          icon="open-outline"
          href={legalUrl(page, language) as Href}
          onPress={(event) => {
            event.preventDefault();
            openLegal(page);
          }}
          testID={`settings-legal-${page}`}
        />
      ))}
    </BusinessCard>
  );
}

function DeleteAccountSection() {
  const t = useT();
  return (
    <BusinessCard rows>
      <LinkRow
        danger
        label={t('quorvane.account-deletion.settings-row')}
        href="/delete-account"
        testID="settings-delete-account"
      />
    </BusinessCard>
  );
}

interface LinkRowProps {
  label: string;
  icon?: ComponentProps<typeof Ionicons>['name'];
  danger?: boolean;
  /** Browsers need the address to follow a link by the keyboard or in a new tab. */
  href: Href;
  onPress?: LinkProps['onPress'];
  testID: string;
}

function LinkRow({ label, icon = 'chevron-forward', danger = false, href, onPress, testID }: LinkRowProps) {
  const colors = useColors();
  // Even an undefined `onPress` would replace the link's own.
  const ownPress = onPress && { onPress };
  return (
    <Link push asChild href={href} {...ownPress}>
      <BusinessRow
        title={label}
        tone={danger ? 'danger' : undefined}
        right={<Ionicons name={icon} size={18} color={colors.textMuted} />}
        testID={testID}
      />
    </Link>
  );
}

function SignOutButton() {
  const t = useT();
  const styles = useStyles();
  const { mutate: signOut, isPending } = useSignOut();
  const label = t(isPending ? 'quorvane.settings.signing-out' : 'quorvane.settings.sign-out');
  const ask = () =>
    showAlert({
      title: t('quorvane.settings.sign-out'),
      message: t('quorvane.settings.sign-out-confirm'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        { text: t('quorvane.settings.sign-out'), style: 'destructive', onPress: () => signOut() },
      ],
    });
  return (
    <Pressable
      aria-label={label}
      disabled={isPending}
      onPress={ask}
      testID="settings-sign-out"
      style={styles.signOut}
    >
      <Text style={styles.signOutLabel}>{label}</Text>
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  signOut: {
    minHeight: 48,
    marginTop: spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.dangerBorder,
  },
  signOutLabel: { fontSize: 15, fontWeight: '700', color: colors.danger },
}));
