import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import type { Language } from '#/core/texts/language';
import { useLanguage, useT } from '#/core/texts/use-t';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { usePricesVisible } from '#/features/shared/prices/prices-visible';
import type { AppliedPromotion } from '#/modules/booking-flow';
import { noonOf } from '#/ui/format/calendar';
import { dayAndMonth } from '#/ui/format/date-labels';
import { formatPercent } from '#/ui/format/percent-text';
import { formatPrice } from '#/ui/format/price';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface PromoBadgesProps {
  promotions: readonly AppliedPromotion[] | undefined;
  currency: string;
}

/** The promotions behind a discounted price. */
export function PromoBadges({ promotions = [], currency }: PromoBadgesProps) {
  const t = useT();
  const language = useLanguage();
  const colors = useBookingColors();
  const styles = useStyles();
  if (!usePricesVisible() || promotions.length === 0) return null;

  return (
    <View style={styles.column}>
      {promotions.map((promotion) => (
        <View key={promotion.promotionId} style={styles.entry}>
          <View style={styles.pill}>
            <Ionicons name="pricetag" size={11} color={colors.promo} />
            <Text style={styles.label}>{promoLabel(promotion, currency, language)}</Text>
          </View>
          {promotion.validUntil && (
            <Text style={styles.until}>
              {t('quorvane.booking.promo-until', {
                date: dayAndMonth(noonOf(promotion.validUntil), language),
              })}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

function promoLabel(promotion: AppliedPromotion, currency: string, language: Language): string {
  const { name, discountType, value } = promotion;
  return `${name} · ${discountType === 0 ? formatPercent(value, language) : formatPrice(value, currency)}`;
}

const useStyles = makeStyles(({ booking }) => ({
  column: { gap: 3, alignItems: 'flex-start' },
  entry: { alignItems: 'flex-start' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: bookingRadius.pill,
    backgroundColor: booking.promoSoft,
  },
  label: { flexShrink: 1, fontSize: 11, fontWeight: '700', color: booking.promo },
  until: { fontSize: 10.5, color: booking.textMuted },
}));
