import { useDeferredValue, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage, useT } from '#/core/texts/use-t';
import { BackButton } from '#/features/booking/parts/back-button';
import { BookingButton } from '#/features/booking/parts/booking-button';
import { useBookingStyles } from '#/features/booking/parts/use-booking-styles';
import type { BookingCompany, CatalogService, ServiceCatalog } from '#/modules/booking-flow';
import { localizedName } from '#/ui/format/localized-name';
import { Text } from '#/ui/kit/text';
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

/** More than any screen shows at first. */
const FIRST_CARDS = 12;

export function ServicePicker(props: ServicePickerProps) {
  const { company, catalog, adding, alreadyInVisit, initialServiceId, onBack, onContinue } = props;
  const t = useT();
  const language = useLanguage();
  const insets = useSafeAreaInsets();
  const shared = useBookingStyles();
  const styles = useStyles();
  const [chosenId, setChosenId] = useState(initialServiceId);
  const chosen = catalog.services.find(({ id }) => id === chosenId);

  // A long list opens with what is in view; the rest follows at once, without holding that up.
  const listed = catalog.categories.flatMap((category) =>
    catalog.services.filter(({ categoryId }) => categoryId === category.id),
  );
  const drawn = useDeferredValue(listed, listed.slice(0, FIRST_CARDS));

  return (
    <View style={shared.screen}>
      <View style={[shared.column, shared.inset, shared.topBar, { paddingTop: insets.top + 12 }]}>
        <BackButton closes={!adding} onPress={onBack} />
        <Text numberOfLines={1} style={styles.company}>
          {company.name}
        </Text>
      </View>
      <ScrollView contentContainerStyle={[shared.column, shared.inset, styles.content]}>
        <View style={styles.heading}>
          <Text role="heading" style={styles.title}>
            {t('quorvane.booking.choose-service')}
          </Text>
          <Text style={styles.subtitle}>
            {t(adding ? 'quorvane.booking.choose-service-add' : 'quorvane.booking.choose-service-hint')}
          </Text>
        </View>
        {catalog.categories.map((category) => {
          const services = drawn.filter(({ categoryId }) => categoryId === category.id);
          if (services.length === 0) return null;
          return (
            <View key={category.id} style={styles.category}>
              <Text role="heading" aria-level={2} style={styles.categoryName}>
                {localizedName(category, language)}
              </Text>
              {services.map((service) => (
                <ServiceCard
                  key={service.id}
                  service={service}
                  currency={company.currency}
                  isSelected={service.id === chosenId}
                  isTaken={alreadyInVisit.has(service.id)}
                  onPress={() => setChosenId(service.id)}
                />
              ))}
            </View>
          );
        })}
      </ScrollView>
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
  content: { gap: spacing.xl, paddingTop: spacing.xs, paddingBottom: spacing.xl },
  heading: { gap: spacing.xs },
  title: { fontSize: 26, fontWeight: '800', color: booking.text },
  subtitle: { fontSize: 15, lineHeight: 21, color: booking.textMuted },
  category: { gap: 10 },
  categoryName: {
    fontSize: 12,
    fontWeight: '700',
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: booking.textMuted,
  },
}));
