import { router } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { AccountSwitcherTitle } from '#/features/shared/account/account-switcher-title';
import { useActiveAccountView, useBusinessModules } from '#/modules/accounts';
import { IconButton } from '#/ui/kit/icon-button';
import { BackArrow } from '#/ui/layout/back-arrow';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { AwaitedCompany } from './awaited-company';
import { CompanyProfileView } from './company-profile-view';

/** The profile of the company that is acted for, as a screen or as a pane. */
export function BusinessProfileSection() {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const t = useT();
  const { company } = useActiveAccountView();
  const { companySettings } = useBusinessModules();
  usePageTitle(company?.name ?? '');
  if (!company) return <AwaitedCompany />;
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.top}>
        <BackArrow testID="business-profile-back" />
        <View style={styles.title}>
          <AccountSwitcherTitle />
        </View>
        {companySettings && (
          <IconButton
            icon="menu"
            label={t('quorvane.settings.title')}
            onPress={() => router.push('/company-settings')}
            testID="business-profile-settings"
          />
        )}
      </View>
      <CompanyProfileView
        slug={company.slug}
        onOpenPost={(postId, tab) => router.push({ pathname: '/business-posts', params: { postId, tab } })}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  top: {
    width: '100%',
    // As wide as the column below it.
    maxWidth: FORM_MAX_WIDTH,
    minHeight: 48,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
  },
  title: { flex: 1 },
}));
