import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { PricesVisibleProvider } from '#/features/shared/prices/prices-visible';
import type { CompanyProfile } from '#/modules/company-profile';
import { useBookingCompany } from '#/queries/booking/use-booking-company';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { spacing } from '#/ui/theme/scales';

import { buildServiceMenu } from './build-service-menu';
import { ServiceRow } from './service-row';

interface CompanyServicesTabProps {
  profile: CompanyProfile;
  /** The user acts for the company. */
  isOwner: boolean;
}

/** What the company offers, by category. */
export function CompanyServicesTab({ profile, isOwner }: CompanyServicesTabProps) {
  const t = useT();
  const language = useLanguage();
  const { data: catalog, isPending, isError, refetch } = useServiceCatalog(profile.id);
  const { data: company } = useBookingCompany(profile.slug);
  const menu = catalog ? buildServiceMenu(catalog) : [];

  if (isPending) return <Loading />;
  if (isError) return <Notice onRetry={refetch} />;
  if (menu.length === 0) {
    const text = t(isOwner ? 'quorvane.company.services.empty-owner' : 'quorvane.company.services.empty');
    return <Notice icon="pricetags-outline" text={text} />;
  }
  return (
    <PricesVisibleProvider visible={company?.showPrices ?? true}>
      {/* TalkBack would read the names of all categories as one. */}
      <View importantForAccessibility="no" style={styles.menu} testID="company-profile-services">
        {menu.map(({ category, services }) => (
          <View key={category?.id ?? ''}>
            <AppText
              role="heading"
              aria-level={2}
              variant="caption"
              tone="muted"
              bold
              style={styles.category}
            >
              {category ? localizedName(category, language) : t('quorvane.company.services.other')}
            </AppText>
            {services.map((service) => (
              <ServiceRow
                key={service.id}
                service={service}
                profile={profile}
                currency={company?.currency}
                isOwner={isOwner}
              />
            ))}
          </View>
        ))}
      </View>
    </PricesVisibleProvider>
  );
}

const styles = StyleSheet.create({
  menu: { gap: spacing.lg, padding: spacing.lg },
  category: { paddingBottom: spacing.xs, letterSpacing: 0.8, textTransform: 'uppercase' },
});
