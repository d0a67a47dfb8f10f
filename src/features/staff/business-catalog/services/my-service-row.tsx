import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { MyService } from '#/modules/business-catalog';
import { BusinessRow } from '#/ui/business/business-row';
import { formatDuration } from '#/ui/format/format-duration';
import { formatPrice } from '#/ui/format/price';
import { Switch } from '#/ui/kit/switch';

import { ServicePhoto } from './service-photo';

interface MyServiceRowProps {
  service: MyService;
  currency: string;
  /** As it is, or as it was just asked to be. */
  isVisible: boolean;
  /** Some service is being paused or resumed. */
  isBusy: boolean;
  /** Both are left out for those who may only look. */
  onVisible?: (isVisible: boolean) => void;
  onPress?: () => void;
}

export function MyServiceRow(props: MyServiceRowProps) {
  const { service, currency, isVisible, isBusy, onVisible, onPress } = props;
  const t = useT();
  const { id, name, isActive, durationMinutes, price } = service;
  return (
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
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flex: 1 },
  switch: { paddingRight: 14 },
  paused: { opacity: 0.5 },
});
