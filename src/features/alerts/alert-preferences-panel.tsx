import { ActivityIndicator, View } from 'react-native';

import { useT, useTextOf } from '#/core/texts/use-t';
import { groupByCategory, hasUnavailableChannel } from '#/modules/alert-preferences';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { AlertRow } from './alert-row';
import { type AlertAudience, useAlertPreferences, useChangeAlertPreference } from './use-alert-preferences';

export function AlertPreferencesPanel(audience: AlertAudience) {
  const t = useT();
  const textOf = useTextOf();
  const styles = useStyles();
  const colors = useColors();
  const { data: list, isPending, isSyncFailed, refetch } = useAlertPreferences(audience);
  const { mutate: change } = useChangeAlertPreference(audience);

  if (isPending) return <ActivityIndicator color={colors.textMuted} />;
  if (!list) {
    return (
      <>
        <AppText role="alert">{t('quorvane.alerts.load-failed')}</AppText>
        <Button
          variant="secondary"
          title={t('quorvane.common.retry')}
          onPress={() => refetch()}
          testID="alerts-retry"
        />
      </>
    );
  }
  if (list.length === 0) {
    return (
      <AppText tone="secondary" testID="alerts-empty">
        {t('quorvane.alerts.empty')}
      </AppText>
    );
  }
  return (
    <>
      {isSyncFailed ? (
        <AppText variant="small" tone="secondary" testID="alerts-offline">
          {t('quorvane.alerts.offline')}
        </AppText>
      ) : null}
      <AppText variant="small" tone="tertiary">
        {t('quorvane.alerts.hint')}
      </AppText>
      {groupByCategory(list).map(({ category, items }) => (
        <View key={category} style={styles.group}>
          <AppText role="heading" style={styles.category}>
            {textOf(`quorvane.alerts.category.${category}`)}
          </AppText>
          <View style={styles.card}>
            {items.map((item, at) => (
              <AlertRow key={item.id} item={item} divider={at > 0} onChange={change} />
            ))}
          </View>
        </View>
      ))}
      {hasUnavailableChannel(list) ? (
        <AppText variant="small" tone="tertiary" testID="alerts-push-soon">
          {t('quorvane.alerts.push-soon')}
        </AppText>
      ) : null}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  group: { gap: 6 },
  category: { fontSize: 16, fontWeight: '800' },
  card: { paddingHorizontal: 16, borderRadius: 14, backgroundColor: colors.surfaceMuted },
}));
