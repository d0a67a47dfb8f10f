import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { Linking, StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { BookingDetail } from '#/modules/agenda';
import { useClientsAccess } from '#/modules/clients';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ButtonRow } from '#/ui/business/button-row';
import { longDayLabel } from '#/ui/format/date-labels';
import { onlyDigits } from '#/ui/format/phone';
import { openWhatsApp } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

/** Who comes and when, and how to reach them. */
export function ClientCard({ booking }: { booking: BookingDetail }) {
  const t = useT();
  const language = useLanguage();
  const colors = useColors();
  const router = useRouter();
  const readsClients = useClientsAccess()?.access.tab;
  const { clientId, clientName, date } = booking;
  const phone = onlyDigits(booking.clientPhone);
  const who = (
    <View style={styles.texts}>
      <AppText variant="title">{clientName}</AppText>
      <AppText tone="secondary">{longDayLabel(date, language)}</AppText>
    </View>
  );
  return (
    <BusinessCard>
      {readsClients ? (
        <Pressable
          aria-label={`${t('quorvane.clients.card')}: ${clientName}`}
          onPress={() => router.push({ pathname: '/cliente', params: { id: clientId } })}
          testID="booking-client"
          style={styles.head}
        >
          {who}
          <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />
        </Pressable>
      ) : (
        <View testID="booking-client" style={styles.head}>
          {who}
        </View>
      )}
      {phone !== '' && (
        <ButtonRow wraps>
          <BusinessButton
            variant="secondary"
            icon={<Ionicons name="logo-whatsapp" size={20} color={colors.success} />}
            title={t('quorvane.common.whatsapp')}
            onPress={() => openWhatsApp(phone)}
            testID="booking-whatsapp"
          />
          <BusinessButton
            variant="secondary"
            icon={<Ionicons name="call-outline" size={20} color={colors.text} />}
            title={t('quorvane.agenda.call')}
            // Not every device can call, and a message wouldn't change that.
            onPress={() => Linking.openURL(`tel:+${phone}`).catch(() => {})}
            testID="booking-call"
          />
        </ButtonRow>
      )}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
