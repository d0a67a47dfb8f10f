import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { Promotion } from '#/modules/promotions';
import { Badge } from '#/ui/business/badge';
import { RecordCard } from '#/ui/business/record-card';
import { AppText } from '#/ui/kit/app-text';

import type { RuleText } from './data/use-rule-text';

interface PromotionCardProps {
  promotion: Promotion;
  ruleText: RuleText;
  onPress: (promotion: Promotion) => void;
}

export function PromotionCard({ promotion, ruleText, onPress }: PromotionCardProps) {
  const t = useT();
  const { id, name, description, active, rules } = promotion;
  return (
    <RecordCard
      title={name}
      right={
        <Badge
          tone={active ? 'good' : 'neutral'}
          label={t(active ? 'quorvane.promotions.state-active' : 'quorvane.promotions.state-inactive')}
        />
      }
      onPress={() => onPress(promotion)}
      testID={`promotion-${id}`}
    >
      {description ? <AppText tone="secondary">{description}</AppText> : null}
      {rules.map((rule, index) => (
        <AppText key={index} variant="small" tone="secondary" style={!rule.active && styles.inactive}>
          {`${ruleText.title(rule)} · ${ruleText.windowText(rule)}`}
        </AppText>
      ))}
    </RecordCard>
  );
}

const styles = StyleSheet.create({ inactive: { opacity: 0.6 } });
