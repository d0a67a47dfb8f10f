import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { formatPrice } from '#/ui/format/price';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

import { FailedRead } from '#/ui/business/failed-read';
import type { NewBookingForm } from './use-new-booking';

/** What the booking will cost. Without it nothing can be booked, so a failure is told. */
export function PriceCard({ price, currency }: { price: NewBookingForm['price']; currency: string }) {
  const t = useT();
  const { data, isError, isFetching, refetch } = price;
  const [height, setHeight] = useState(0);
  if (isError && !isFetching) {
    return (
      <BusinessCard>
        <FailedRead onRetry={refetch} />
      </BusinessCard>
    );
  }
  // Its room stays while it is asked anew: the page must not move under the finger that chooses the time.
  if (!data) return isFetching && height > 0 && <View style={{ height }} />;
  return (
    <BusinessCard
      title={t('quorvane.agenda.field.price')}
      testID="new-booking-price"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View style={styles.prices}>
        <AppText variant="heading">{formatPrice(data.effectivePrice, currency)}</AppText>
        {data.effectivePrice !== data.price && (
          <AppText tone="tertiary" style={styles.former}>
            {formatPrice(data.price, currency)}
          </AppText>
        )}
      </View>
      {data.promotions.map(({ name }, index) => (
        <AppText key={index} variant="small" tone="success">
          {name}
        </AppText>
      ))}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  former: { textDecorationLine: 'line-through' },
});
