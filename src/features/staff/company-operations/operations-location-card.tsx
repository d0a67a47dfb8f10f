/*
 * Shows the company's saved coordinates, or a text saying that there are none, with a button to
 * take the current position and one to clear it. The card keeps no state: the coordinates come in
 * through value, clearing goes out through onChange, and finding the position is left to the
 * caller, who reports back through locating and locationNotice.
 */
import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';

import type { OperationsCardProps } from './operations-card-props';

interface OperationsLocationCardProps extends OperationsCardProps {
  onUseMyLocation: () => void;
  locating: boolean;
  /**
   * Also the last part of a translation key, so each value needs its own text under
   * quorvane.operations.location.
   */
  locationNotice: 'denied' | 'unavailable' | null;
}

/** Where clients nearby find the company. */
export function OperationsLocationCard(props: OperationsLocationCardProps) {
  const { value, errorOf, onChange, onUseMyLocation, locating, locationNotice } = props;
  const t = useT();
  const { latitude, longitude } = value;
  // Both coordinates must be there, or the card shows no place and no clear button. The test is
  // against null because 0 is a real latitude and longitude. Rounding is for display: 4.7109886 is
  // shown as 4.71099, while value keeps all its digits.
  const place = latitude !== null &&
    longitude !== null && { lat: latitude.toFixed(5), lng: longitude.toFixed(5) };
  return (
    <BusinessCard title={t('quorvane.operations.location.title')}>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.operations.location.hint')}
      </AppText>
      <LabelledField error={errorOf('location')}>
        <AppText testID="operations-location-value">
          {place ? t('quorvane.operations.location.saved', place) : t('quorvane.operations.location.none')}
        </AppText>
      </LabelledField>
      <BusinessButton
        variant="secondary"
        title={t('quorvane.operations.location.use-current')}
        loading={locating}
        onPress={onUseMyLocation}
        testID="operations-location-use"
      />
      {place && (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.operations.location.clear')}
          onPress={() => onChange({ latitude: null, longitude: null })}
          testID="operations-location-clear"
        />
      )}
      {locationNotice && <FailureText>{t(`quorvane.operations.location.${locationNotice}`)}</FailureText>}
    </BusinessCard>
  );
}
