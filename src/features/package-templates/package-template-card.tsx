import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { packageTerms } from '#/features/clients/packages/package-terms';
import type { PackageTemplate } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';

interface PackageTemplateCardProps {
  template: PackageTemplate;
  /** Writes an amount. */
  money: (amount: number) => string;
  onPress: () => void;
}

export function PackageTemplateCard({ template, money, onPress }: PackageTemplateCardProps) {
  const t = useT();
  const { id, name, active, serviceIds, isInclude } = template;
  const covers = serviceIds.length
    ? t('quorvane.bonos.covers-some', { n: serviceIds.length })
    : t('quorvane.bonos.covers-all');
  return (
    <Pressable onPress={onPress} testID={`package-template-${id}`} style={styles.pressable}>
      <BusinessCard>
        <View style={styles.head}>
          <AppText bold numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <Badge
            tone={active ? 'good' : 'neutral'}
            label={t(active ? 'quorvane.bonos.state-active' : 'quorvane.bonos.state-inactive')}
          />
        </View>
        <AppText tone="secondary">
          {packageTerms(template, money, t('quorvane.bonos.duration-custom'))}
        </AppText>
        <AppText variant="small" tone="tertiary">
          {[covers, ...(isInclude ? [t('quorvane.bonos.by-default')] : [])].join(' · ')}
        </AppText>
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
