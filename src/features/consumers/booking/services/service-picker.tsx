import { useState } from 'react';
import { SectionList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage, useT } from '#/core/texts/use-t';
import { BackButton } from '#/features/consumers/booking/parts/back-button';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import type { BookingCompany, CatalogService, ServiceCatalog } from '#/modules/booking-flow';
import { localizedName } from '#/ui/format/localized-name';
import { Notice } from '#/ui/kit/notice';
import { Text } from '#/ui/kit/text';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { ServiceCard } from './service-card';

interface ServicePickerProps {
  company: BookingCompany;
  catalog: ServiceCatalog;
  /** The service joins those of a visit that is being put together. */
  adding: boolean;
  /** The ids of those. */
  alreadyInVisit: ReadonlySet<string>;
  initialServiceId: string | null;
  onBack: () => void;
  onContinue: (service: CatalogService) => void;
}

export function ServicePicker(props: ServicePickerProps) {
  const { company, catalog, adding, alreadyInVisit, initialServiceId, onBack, onContinue } = props;
  const t = useT();
  const language = useLanguage();
  const insets = useSafeAreaInsets();
  usePageTitle(company.name);
  const shared = useBookingStyles();
  const styles = useStyles();
  const [chosenId, setChosenId] = useState(initialServiceId);
  const chosen = catalog.services.find(({ id }) => id === chosenId);
  const sections = catalog.categories
    .map((category) => ({
      key: category.id,
      title: localizedName(category, language),
      data: catalog.services.filter(({ categoryId }) => categoryId === category.id),
    }))
    .filter(({ data }) => data.length > 0);

  return (
    <View style={shared.screen}>
      <View style={[shared.column, shared.inset, shared.topBar, { paddingTop: insets.top + 12 }]}>
        <BackButton closes={!adding} onPress={onBack} />
        <Text numberOfLines={1} style={styles.company}>
          {company.name}
        </Text>
      </View>
      {sections.length === 0 ? (
        <Notice icon="pricetags-outline" text={t('quorvane.company.services.empty')} />
      ) : (
        <>
          <SectionList
            contentContainerStyle={[shared.column, shared.inset, styles.content]}
            sections={sections}
            keyExtractor={({ id }) => id}
            stickySectionHeadersEnabled={false}
            windowSize={LIST_WINDOW}
            ListHeaderComponent={
              <View style={styles.heading}>
                <Text role="heading" style={styles.title}>
                  {t('quorvane.booking.choose-service')}
                </Text>
                <Text style={styles.subtitle}>
                  {t(adding ? 'quorvane.booking.choose-service-add' : 'quorvane.booking.choose-service-hint')}
                </Text>
              </View>
            }
            renderSectionHeader={({ section }) => (
              <Text role="heading" aria-level={2} style={styles.category}>
                {section.title}
              </Text>
            )}
            ItemSeparatorComponent={() => <View style={styles.gap} />}
            renderItem={({ item: service }) => (
              <ServiceCard
                service={service}
                currency={company.currency}
                isSelected={service.id === chosenId}
                isTaken={alreadyInVisit.has(service.id)}
                onPress={() => setChosenId(service.id)}
              />
            )}
          />
          <View style={[shared.column, shared.inset, shared.footer, { paddingBottom: insets.bottom + 16 }]}>
            <BookingButton
              title={
                chosen
                  ? t('quorvane.booking.continue-with', { name: chosen.name })
                  : t('quorvane.booking.choose-service-to-continue')
              }
              disabled={!chosen}
              onPress={() => chosen && onContinue(chosen)}
              testID="booking-service-continue"
            />
          </View>
        </>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  company: {
    flex: 1,
    fontSize: 13,
    fontWeight: '700',
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: booking.accent,
  },
  content: { paddingTop: spacing.xs, paddingBottom: spacing.xl },
  heading: { gap: spacing.xs },
  title: { fontSize: 26, fontWeight: '800', color: booking.text },
  subtitle: { fontSize: 15, lineHeight: 21, color: booking.textMuted },
  category: {
    marginTop: spacing.xl,
    marginBottom: 10,
    fontSize: 12,
    fontWeight: '700',
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: booking.textMuted,
  },
  gap: { height: 10 },
}));
