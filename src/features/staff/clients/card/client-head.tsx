import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ClientAvatar } from '#/features/staff/clients/list/client-avatar';
import { companyClock, useActingCompanySession } from '#/modules/accounts';
import { CLIENT_LANGUAGES, type CompanyClient, displayPhone } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { monthInText } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';

/** Who a client is, since when, and whether they may still book. */
export function ClientHead({ client }: { client: CompanyClient }) {
  const t = useT();
  const uiLanguage = useLanguage();
  const timeZone = useActingCompanySession()?.timeZone ?? null;
  const { name, phone, firstSeenAt, isBlocked, blockReason } = client;
  const language = CLIENT_LANGUAGES.find((code) => code === client.language);
  const details = [phone && displayPhone(phone), language && t(`quorvane.language.${language}`)];
  const firstDate = companyClock(timeZone, new Date(firstSeenAt)).today;
  return (
    <>
      <View style={styles.head} testID="client-head">
        <ClientAvatar big name={name} />
        <AppText
          role="heading"
          aria-level={2}
          variant="heading"
          tone={name ? 'default' : 'muted'}
          style={styles.text}
        >
          {name ?? t('quorvane.clients.nameless')}
        </AppText>
        <AppText tone="secondary" style={styles.text}>
          {details.filter(Boolean).join(' · ')}
        </AppText>
        <AppText variant="small" tone="tertiary" style={styles.text}>
          {t('quorvane.clients.since', { month: monthInText(firstDate, uiLanguage) })}
        </AppText>
      </View>
      {isBlocked && (
        <BusinessCard tone="danger" testID="client-blocked">
          <AppText bold tone="danger">
            {t('quorvane.clients.blocked')}
          </AppText>
          {blockReason ? <AppText>{blockReason}</AppText> : null}
        </BusinessCard>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
  // As wide as the head, within which a long address then breaks.
  text: { alignSelf: 'stretch', textAlign: 'center' },
});
