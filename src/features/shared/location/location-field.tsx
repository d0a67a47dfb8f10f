import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { GeoPoint } from '#/modules/company-content';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { FormArea } from '#/ui/kit/form-area';
import { Loading } from '#/ui/kit/loading';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { LocationPickerMap, MAP_HEIGHT } from './location-picker-map';
import { type PositionReading, readCurrentPosition } from './read-current-position';

/** A question left unanswered, or a device that hears no satellite, keeps nobody from marking the place. */
const LONGEST_WAIT_MS = 10_000;

interface LocationFieldProps {
  value: GeoPoint | null;
  onChange: (point: GeoPoint) => void;
  /** Begins with where the device is, unless there is a value. */
  autoLocate?: boolean;
  testID?: string;
}

/** A map on which people mark where their business is. */
export function LocationField(props: LocationFieldProps) {
  const { value, onChange, autoLocate = true, testID = 'location-field' } = props;
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const [mustLocate] = useState(autoLocate && !value);
  const [hasWaited, setHasWaited] = useState(false);
  const [isReading, setReading] = useState(false);
  const [isDenied, setDenied] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  const take = (reading: PositionReading) => {
    if (reading.status === 'granted') {
      onChange({ latitude: reading.latitude, longitude: reading.longitude });
    } else {
      setDenied(true);
    }
  };
  usePositionReading(mustLocate, (reading) => {
    setHasWaited(true);
    // People may have marked the place meanwhile.
    if (!value) take(reading);
  });
  usePositionReading(isReading, (reading) => {
    setReading(false);
    take(reading);
  });

  return (
    <View style={styles.field} testID={testID}>
      {mustLocate && !hasWaited && !value ? (
        <View style={styles.placeholder} testID={`${testID}-loading`}>
          <Loading afterMs={0} inline />
          <AppText tone="secondary">{t('quorvane.location.loading')}</AppText>
        </View>
      ) : (
        <LocationPickerMap
          value={value}
          onChange={(point) => {
            setDenied(false);
            onChange(point);
          }}
        />
      )}
      {/* It saves nothing: the form around it stays open. */}
      <FormArea>
        <Button
          variant="secondary"
          icon={<Ionicons aria-hidden name="locate" size={20} color={colors.text} />}
          title={t('quorvane.location.use-current')}
          loading={isReading}
          onPress={() => {
            setDenied(false);
            setReading(true);
          }}
          testID={`${testID}-use-current`}
        />
      </FormArea>
      {isDenied && <FailureText testID={`${testID}-denied`}>{t('quorvane.location.denied')}</FailureText>}
      <AppText variant="small" tone="tertiary">
        {t(value ? 'quorvane.location.hint-placed' : 'quorvane.location.hint-empty')}
      </AppText>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.location.privacy')}
      </AppText>
    </View>
  );
}

/** Reads where the device is as soon as that is wanted, and tells it to the component as it is by then. */
function usePositionReading(isWanted: boolean, onReading: (reading: PositionReading) => void): void {
  const tell = useEffectEvent(onReading);
  useEffect(() => {
    if (!isWanted) return;
    let isGone = false;
    void readCurrentPosition().then((reading) => {
      if (!isGone) tell(reading);
    });
    return () => {
      isGone = true;
    };
  }, [isWanted]);
}

const useStyles = makeStyles((colors) => ({
  field: { gap: spacing.sm },
  placeholder: {
    height: MAP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
  },
}));
