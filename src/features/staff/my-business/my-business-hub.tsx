import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { AccountSwitcherTitle } from '#/features/shared/account/account-switcher-title';
import { CatalogLoadNotice } from '#/features/staff/business-catalog/catalog-load-notice';
import { canOpenBusinessScreen, useBusinessModules } from '#/modules/accounts';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { useFollowRequests } from '#/queries/follow-requests/use-follow-requests';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { SectionTitle } from '#/ui/business/section-title';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { Loading } from '#/ui/kit/loading';
import { MasterDetail } from '#/ui/layout/master-detail';
import { PaneProvider } from '#/ui/layout/pane';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { BUSINESS_SECTIONS, type BusinessSection } from './business-sections';
import { ShowPricesRow } from './show-prices-row';

/** Leads to everything that is set up for the company, as far as whoever acts for it may. */
export function MyBusinessHub({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  const styles = useStyles();
  const colors = useColors();
  const insets = useSafeAreaInsets();
  const hasPane = useWindowClass() === 'expanded';
  const modules = useBusinessModules();
  const catalog = useMyBusinessCatalog(companyId, modules.services);
  const requests = useFollowRequests(companyId, modules.companySettings).data?.length ?? 0;
  const [chosen, setChosen] = useState<BusinessSection['key'] | null>(null);
  usePageTitle(t('quorvane.tabs.business'));
  const { contentContainerStyle, ...scroll } = useBodyScroll({
    onRefresh: modules.services ? catalog.refetch : undefined,
  });

  const { data } = catalog;
  const mayOpen = ({ key, name }: BusinessSection) =>
    canOpenBusinessScreen(name, modules) && (key !== 'whatsapp-message' || data !== undefined);
  const sections = BUSINESS_SECTIONS.map(({ title, rows }) => ({ title, rows: rows.filter(mayOpen) })).filter(
    ({ rows }) => rows.length > 0,
  );
  const open = sections.flatMap(({ rows }) => rows);
  const shown = open.find(({ key }) => key === chosen) ?? open[0];
  const hints: Record<BusinessSection['key'], string | undefined> = {
    'my-alerts': t('quorvane.alerts.staff-hint'),
    artists: data && t('quorvane.business.artists-summary', { n: data.artistCount }),
    squads: t('quorvane.team.squads.subtitle'),
    roles: t('quorvane.team.roles.subtitle'),
    schedule: t('quorvane.schedule.subtitle'),
    'company-settings': t('quorvane.business.company-settings-hint'),
    'follow-requests':
      requests > 0
        ? t('quorvane.follow-requests.pending', { n: requests })
        : t('quorvane.follow-requests.hint'),
    'company-operations': t('quorvane.operations.hint'),
    'whatsapp-message':
      Object.values(data?.whatsAppMessages ?? {})[0]?.replace(/\s+/g, ' ') ??
      t('quorvane.business.whatsapp.default'),
  };

  const row = ({ key, name, icon, title }: BusinessSection) => {
    const isShown = hasPane && key === shown?.key;
    return (
      <BusinessRow
        key={key}
        left={<Ionicons name={icon} size={22} color={colors.text} />}
        title={t(title)}
        subtitle={hints[key]}
        subtitleLines={key === 'whatsapp-message' ? 1 : undefined}
        right={<Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}
        selected={hasPane ? isShown : undefined}
        onPress={() => (hasPane ? setChosen(key) : router.push(`/${name}`))}
        style={isShown && { backgroundColor: colors.selected }}
        testID={`business-${key}`}
      />
    );
  };

  return (
    <MasterDetail
      master={
        <View style={[styles.screen, { paddingTop: insets.top }]} testID="my-business">
          <View style={styles.top}>
            <AccountSwitcherTitle />
          </View>
          {modules.services && catalog.isPending ? (
            <Loading />
          ) : (
            <ScrollView {...scroll} contentContainerStyle={[contentContainerStyle, styles.content]}>
              {modules.services && !data && <CatalogLoadNotice onRetry={catalog.refetch} />}
              {sections.map(({ title, rows }) => (
                <View key={title} style={styles.section}>
                  <SectionTitle title={t(title)} />
                  <BusinessCard rows>
                    {title === 'quorvane.business.section-settings' && data && (
                      <ShowPricesRow key={companyId} companyId={companyId} showPrices={data.showPrices} />
                    )}
                    {rows.map(row)}
                  </BusinessCard>
                </View>
              ))}
            </ScrollView>
          )}
        </View>
      }
      detail={
        shown && (
          <PaneProvider value>
            <shown.Section key={`${companyId}:${shown.key}`} />
          </PaneProvider>
        )
      }
    />
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  top: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
  content: { gap: spacing.md },
  section: { gap: spacing.md },
}));
