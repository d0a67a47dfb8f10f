import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { servicePhotoUrl } from '#/core/images/image-urls';
import { useT } from '#/core/texts/use-t';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { PromoBadges } from '#/features/consumers/booking/prices/promo-badges';
import { PriceTag } from '#/features/shared/prices/price-tag';
import type { CatalogService } from '#/modules/booking-flow';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface ServiceCardProps {
  service: CatalogService;
  currency: string;
  isSelected: boolean;
  /** The visit has the service already. */
  isTaken: boolean;
  onPress: () => void;
}

export function ServiceCard({ service, currency, isSelected, isTaken, onPress }: ServiceCardProps) {
  const t = useT();
  const colors = useBookingColors();
  const shared = useBookingStyles();
  const styles = useStyles();
  const { name, description, price, effectivePrice, photoBlobId } = service;
  const isMarked = isSelected || isTaken;
  return (
    <Pressable
      selected={isSelected}
      disabled={isTaken}
      onPress={onPress}
      testID={`booking-service-${service.id}`}
      style={[
        shared.card,
        styles.card,
        effectivePrice < price && styles.promoted,
        isSelected && styles.selected,
        isTaken && styles.taken,
      ]}
    >
      {photoBlobId && <Photo source={servicePhotoUrl(service.id, photoBlobId)} style={styles.photo} />}
      <View style={styles.texts}>
        <Text style={shared.name}>{name}</Text>
        {description !== '' && (
          <Text numberOfLines={1} style={shared.muted}>
            {description}
          </Text>
        )}
        <Text style={shared.muted}>
          {isTaken
            ? t('quorvane.booking.already-in-visit')
            : t('quorvane.common.minutes', { minutes: service.durationMinutes })}
        </Text>
        {!isTaken && <PromoBadges promotions={service.appliedPromotions} currency={currency} />}
      </View>
      <View style={styles.end}>
        <PriceTag price={price} effectivePrice={effectivePrice} currency={currency} style={styles.price} />
        <View style={[styles.mark, isMarked && styles.marked]}>
          {isMarked && <Ionicons name="checkmark" size={16} color={colors.accentContrast} />}
        </View>
      </View>
    </Pressable>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  promoted: { borderColor: booking.promo },
  selected: { borderColor: booking.accent, backgroundColor: booking.accentSoft },
  taken: { opacity: 0.55 },
  photo: { width: 56, height: 56, borderRadius: 10, backgroundColor: booking.surfaceMuted },
  texts: { flex: 1, gap: 3 },
  end: { maxWidth: '40%', alignItems: 'flex-end', gap: spacing.sm },
  price: { justifyContent: 'flex-end' },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: bookingRadius.pill,
    borderWidth: 1.5,
    borderColor: booking.border,
  },
  marked: { borderColor: booking.accent, backgroundColor: booking.accent },
}));
