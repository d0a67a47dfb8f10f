import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { type ClientPackage, packageState, packageUsage } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { ShareBar } from '#/ui/business/share-bar';
import { shortDate } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface PackageCardProps {
  pkg: ClientPackage;
  /** YYYY-MM-DD */
  today: string;
  canRemove: boolean;
  onRemove: (pkg: ClientPackage) => void;
}

/** What a client holds: how much of it is used, and until when it can be. */
export function PackageCard({ pkg, today, canRemove, onRemove }: PackageCardProps) {
  const t = useT();
  const language = useLanguage();
  const colors = useColors();
  const state = packageState(pkg, today);
  const usage = packageUsage(pkg);
  const { maxServices: max, usedCount: used } = pkg;
  return (
    <BusinessCard style={state !== 'active' && styles.unusable} testID={`client-package-${pkg.id}`}>
      <View style={styles.line}>
        <AppText bold style={styles.name}>
          {pkg.name}
        </AppText>
        {state !== 'active' && <Badge label={t(`quorvane.clients.package.state.${state}`)} />}
        {canRemove && (
          <IconButton
            icon="trash-outline"
            size={20}
            color={colors.danger}
            label={t('quorvane.clients.package.remove-title')}
            onPress={() => onRemove(pkg)}
            testID={`client-package-${pkg.id}-remove`}
          />
        )}
      </View>
      {usage !== null && <ShareBar share={usage} />}
      <View style={styles.line}>
        <AppText variant="small" tone="secondary">
          {max === null
            ? t('quorvane.clients.package.used-unlimited', { used })
            : t('quorvane.clients.package.used', { used, max })}
        </AppText>
        <AppText variant="small" tone="secondary">
          {`${shortDate(pkg.startAt, language)} – ${shortDate(pkg.endAt, language, true)}`}
        </AppText>
      </View>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  unusable: { opacity: 0.7 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.md,
  },
  name: { flex: 1 },
});
