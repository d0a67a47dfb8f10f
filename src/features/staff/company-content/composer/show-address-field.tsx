import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';
import { Switch } from '#/ui/kit/switch';
import { useColors } from '#/ui/theme/use-colors';

interface ShowAddressFieldProps {
  address: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** The company's settings have switched it on, not whoever publishes. */
  isDefault: boolean;
}

export function ShowAddressField({ address, value, onChange, isDefault }: ShowAddressFieldProps) {
  const t = useT();
  const { success, textMuted } = useColors();
  const label = t('quorvane.post.show-address');
  return (
    <LabelledField hint={isDefault ? t('quorvane.post.show-address-default') : undefined}>
      <BusinessCard rows>
        <BusinessRow
          title={label}
          tone={value ? 'success' : 'default'}
          subtitle={address}
          subtitleLines={2}
          left={
            <Ionicons aria-hidden name="location-outline" size={22} color={value ? success : textMuted} />
          }
          right={<Switch label={label} value={value} onChange={onChange} testID="new-post-show-address" />}
        />
      </BusinessCard>
    </LabelledField>
  );
}
