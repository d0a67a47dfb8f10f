import { StyleSheet, View } from 'react-native';

import { useT, useTextOf } from '#/core/texts/use-t';
import { groupByCategory, hasUnavailableChannel } from '#/modules/alert-preferences';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { AlertRow } from './alert-row';
import { type AlertAudience, useAlertPreferences, useChangeAlertPreference } from './use-alert-preferences';

export function AlertPreferencesPanel(audience: AlertAudience) {
  const t = useT();
  const textOf = useTextOf();
  const { data: list, isPending, isSyncFailed, refetch } = useAlertPreferences(audience);
  const change = useChangeAlertPreference(audience);

  /** Newer servers may have others than those that there are words for. */
  const titleOf = (category: string) => {
    const key = `quorvane.alerts.category.${category}`;
    const title = textOf(key);
    return title === key ? t('quorvane.alerts.category.other') : title;
  };

  if (isPending) return <Loading />;
  if (!list) {
    return <Notice text={t('quorvane.alerts.load-failed')} onRetry={refetch} retryTestID="alerts-retry" />;
  }
  if (list.length === 0) {
    return <Notice icon="notifications-outline" text={t('quorvane.alerts.empty')} testID="alerts-empty" />;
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
          <AppText role="heading" aria-level={2} style={styles.category}>
            {titleOf(category)}
          </AppText>
          <BusinessCard rows>
            {items.map((item) => (
              <AlertRow key={item.id} item={item} onChange={change} />
            ))}
          </BusinessCard>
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

const styles = StyleSheet.create({
  group: { gap: 6 },
  category: { fontSize: 16, fontWeight: '800' },
});
