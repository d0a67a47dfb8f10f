/*
 * Draws one service in the business's list: photo, name, duration with price, and optionally a
 * switch that shows or hides it. The row holds no state and writes nothing; presses go to the
 * callbacks of the parent. The text and the photo follow the stored isActive, while the switch
 * follows isVisible, so during a write the switch can already be over while the rest still shows
 * the old state.
 */
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { MyService } from '#/modules/business-catalog';
import { BusinessRow } from '#/ui/business/business-row';
import { formatDuration } from '#/ui/format/format-duration';
import { formatPrice } from '#/ui/format/price';
import { AppText } from '#/ui/kit/app-text';
import { Switch } from '#/ui/kit/switch';
import { makeStyles } from '#/ui/theme/make-styles';

import { ServicePhoto } from './service-photo';

interface MyServiceRowProps {
  service: MyService;
  currency: string;
  /** As it is, or as it was just asked to be. */
  isVisible: boolean;
  /** Some service is being paused or resumed. */
  isBusy: boolean;
  /** Customers would book it, but no active artist does it. */
  lacksArtist: boolean;
  /** Both are left out for those who may only look. */
  onVisible?: (isVisible: boolean) => void;
  onPress?: () => void;
}

export function MyServiceRow(props: MyServiceRowProps) {
  const { service, currency, isVisible, isBusy, lacksArtist, onVisible, onPress } = props;
  const t = useT();
  const styles = useStyles();
  // A paused service gives up its duration and price for the paused text, and its name and photo
  // are toned down. The switch is a sibling of the pressable row, not its content, so using it
  // doesn't count as opening the service.
  const { id, name, isActive, durationMinutes, price } = service;
  return (
    <>
      <View style={styles.line}>
        <BusinessRow
          title={name}
          titleLines={2}
          tone={isActive ? 'default' : 'muted'}
          subtitle={
            isActive
              ? `${formatDuration(durationMinutes, t)} · ${formatPrice(price, currency)}`
              : t('quorvane.business.service.paused')
          }
          left={<ServicePhoto service={service} size={48} style={!isActive && styles.paused} />}
          right={null}
          onPress={onPress}
          style={styles.row}
          testID={`my-service-${id}`}
        />
        {onVisible && (
          <View style={styles.switch}>
            <Switch
              label={t('quorvane.business.service.visible')}
              value={isVisible}
              onChange={onVisible}
              disabled={isBusy}
              testID={`my-service-${id}-visible`}
            />
          </View>
        )}
      </View>
      {lacksArtist && (
        <AppText variant="small" style={styles.warning}>
          {t('quorvane.business.service.no-artist')}
        </AppText>
      )}
    </>
  );
}

const useStyles = makeStyles(({ warningText }) => ({
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flex: 1 },
  switch: { paddingRight: 14 },
  paused: { opacity: 0.5 },
  warning: { paddingHorizontal: 14, paddingBottom: 10, color: warningText },
}));
