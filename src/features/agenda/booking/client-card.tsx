import Ionicons from '@expo/vector-icons/Ionicons';
import { Linking, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { BookingDetail } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ButtonRow } from '#/ui/business/button-row';
import { longDayLabel } from '#/ui/format/date-labels';
import { onlyDigits } from '#/ui/format/phone';
import { openWhatsApp } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { useColors } from '#/ui/theme/use-colors';

/** Who comes and when, and how to reach them. */
export function ClientCard({ booking }: { booking: BookingDetail }) {
  const t = useT();
  const language = useLanguage();
  const colors = useColors();
  const phone = onlyDigits(booking.clientPhone);
  return (
    <BusinessCard>
      <View testID="booking-client">
        <AppText variant="title">{booking.clientName}</AppText>
        <AppText tone="secondary">{longDayLabel(booking.date, language)}</AppText>
      </View>
      {phone !== '' && (
        <ButtonRow>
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
