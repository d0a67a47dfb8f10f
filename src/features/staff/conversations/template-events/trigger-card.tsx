import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { TemplateTrigger } from '#/modules/conversations';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { spacing } from '#/ui/theme/scales';

interface TriggerCardProps {
  trigger: TemplateTrigger;
  isLeaving: boolean;
  /** Left out for those who may not. */
  onRemove?: () => void;
}

/** A service and a moment at which a template is offered. */
export function TriggerCard({ trigger, isLeaving, onRemove }: TriggerCardProps) {
  const t = useT();
  const { id, serviceName, eventType, defaultSelect } = trigger;
  return (
    <BusinessCard style={styles.card} testID={`trigger-${id}`}>
      <View style={styles.texts}>
        <AppText bold>{serviceName}</AppText>
        <AppText variant="small" tone="tertiary">
          {t(`quorvane.conversations.events.${eventType}`)}
        </AppText>
      </View>
      <Badge
        tone={defaultSelect ? 'good' : 'neutral'}
        label={t(`quorvane.conversations.events.${defaultSelect ? 'checked' : 'unchecked'}`)}
      />
      {onRemove && (
        <IconButton
          icon="trash-outline"
          size={20}
          label={t('quorvane.common.delete')}
          onPress={onRemove}
          disabled={isLeaving}
          testID={`trigger-remove-${id}`}
        />
      )}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
