import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { CatalogLoadNotice } from '#/features/staff/business-catalog/catalog-load-notice';
import { canOpenBusinessScreen, useActiveAccountView, useBusinessModules } from '#/modules/accounts';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { MasterDetail } from '#/ui/layout/master-detail';
import { PaneProvider } from '#/ui/layout/pane';
import { useWindowClass } from '#/ui/layout/window-class';
import { useColors } from '#/ui/theme/use-colors';

import { BusinessSetup } from './business-setup';
import { SHOWCASE_SECTIONS } from './showcase-sections';
import { useGuidedProfile } from './use-guided-profile';

/** What a business shows to its clients, and what is still missing for that. */
export function ShowcaseHub({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  const colors = useColors();
  const hasPane = useWindowClass() === 'expanded';
  const modules = useBusinessModules();
  const { company } = useActiveAccountView();
  // Whoever may not see the services has no use for it but to set the business up.
  const readsCatalog = modules.services || modules.createService;
  const { data: catalog, isPending, isError, refetch } = useMyBusinessCatalog(companyId, readsCatalog);
  const guided = useGuidedProfile(companyId);
  const [chosen, setChosen] = useState<string | null>(null);

  const sections = SHOWCASE_SECTIONS.filter(({ name }) =>
    name === 'new-post' ? modules.posts : canOpenBusinessScreen(name, modules),
  );
  const panes = sections.filter(({ Section }) => Section !== null);
  const shown = panes.find(({ name }) => name === chosen) ?? panes[0];
  const services = catalog?.services.length ?? 0;
  const categories = catalog?.categories.length ?? 0;
  const offer = [
    t('quorvane.business.categories.service-count', { n: services }),
    t('quorvane.business.categories.count', { n: categories }),
  ];
  const hints = {
    'business-profile': company?.name,
    'new-post': t('quorvane.showcase.publish-hint'),
    'my-services': catalog && offer.join(' · '),
    'service-categories': catalog && t('quorvane.business.categories-summary', { n: categories }),
    promociones: t('quorvane.promotions.menu-hint'),
    bonos: t('quorvane.bonos.menu-hint'),
  };

  // The first steps stand above the menu, which isn't to move from under a finger when they come.
  const isLoading = (modules.services && isPending) || guided.isLoading;
  return (
    <MasterDetail
      master={
        <ClientsScreen
          root
          title={t('quorvane.tabs.showcase')}
          scroll={!isLoading}
          onRefresh={readsCatalog ? refetch : undefined}
          testID="showcase"
        >
          {isLoading ? (
            <Loading />
          ) : (
            <>
              {catalog && <BusinessSetup companyId={companyId} catalog={catalog} />}
              {modules.services && isError && !catalog && <CatalogLoadNotice onRetry={refetch} />}
              <BusinessCard rows>
                {sections.map(({ name, icon, title, Section }) => {
                  const isPane = hasPane && Section !== null;
                  const isShown = isPane && name === shown?.name;
                  return (
                    <BusinessRow
                      key={name}
                      title={t(title)}
                      subtitle={hints[name]}
                      left={<Ionicons name={icon} size={22} color={colors.text} />}
                      right={<Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}
                      selected={isPane ? isShown : undefined}
                      onPress={() => (isPane ? setChosen(name) : router.push(`/${name}`))}
                      testID={`showcase-open-${name}`}
                      style={isShown && { backgroundColor: colors.selected }}
                    />
                  );
                })}
              </BusinessCard>
            </>
          )}
        </ClientsScreen>
      }
      detail={
        shown?.Section && (
          <PaneProvider value>
            <shown.Section key={shown.name} />
          </PaneProvider>
        )
      }
    />
  );
}
