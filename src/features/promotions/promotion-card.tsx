import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { Promotion } from '#/modules/promotions';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';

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
    <Pressable onPress={() => onPress(promotion)} testID={`promotion-${id}`} style={styles.pressable}>
      <BusinessCard>
        <View style={styles.head}>
          <AppText bold numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <Badge
            tone={active ? 'good' : 'neutral'}
            label={t(active ? 'quorvane.promotions.state-active' : 'quorvane.promotions.state-inactive')}
          />
        </View>
        {description ? <AppText tone="secondary">{description}</AppText> : null}
        {rules.map((rule, index) => (
          <AppText key={index} variant="small" tone="secondary" style={!rule.active && styles.inactive}>
            {`${ruleText.title(rule)} · ${ruleText.windowText(rule)}`}
          </AppText>
        ))}
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  inactive: { opacity: 0.6 },
});
