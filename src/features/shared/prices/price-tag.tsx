import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { formatPrice } from '#/ui/format/price';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

import { usePricesVisible } from './prices-visible';

interface PriceTagProps {
  price: number;
  /** After promotions. */
  effectivePrice: number;
  currency: string;
  /** The price may be higher, depending on the artist. */
  from?: boolean;
  size?: 'sm' | 'md' | 'lg';
  style?: StyleProp<ViewStyle>;
}

const FONT_SIZES = { sm: 14, md: 15, lg: 22 };

export function PriceTag({ price, effectivePrice, currency, from, size = 'md', style }: PriceTagProps) {
  const t = useT();
  const styles = useStyles();
  if (!usePricesVisible()) return null;

  const fontSize = FONT_SIZES[size];
  const isLarge = size === 'lg';
  const isDiscounted = effectivePrice < price;
  return (
    <View style={[styles.row, style]}>
      {from && (
        <Text style={[styles.from, { fontSize: fontSize * 0.6 }]}>{t('quorvane.booking.price-from')}</Text>
      )}
      {isDiscounted && (
        <Text style={[styles.listPrice, isLarge && styles.largeListPrice]}>
          {formatPrice(price, currency)}
        </Text>
      )}
      <Text
        style={[styles.price, { fontSize }, isLarge && styles.largePrice, isDiscounted && styles.discounted]}
      >
        {formatPrice(effectivePrice, currency)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  from: { fontWeight: '600', color: booking.textMuted },
  listPrice: { fontSize: 12, color: booking.textMuted, textDecorationLine: 'line-through' },
  largeListPrice: { fontSize: 14 },
  price: { fontWeight: '700', color: booking.text },
  largePrice: { fontWeight: '800' },
  discounted: { color: booking.promo },
}));
