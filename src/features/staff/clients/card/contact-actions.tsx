import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import type { ComponentProps } from 'react';
import { Linking, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type CompanyClient, displayPhone } from '#/modules/clients';
import { BusinessButton } from '#/ui/business/business-button';
import { ButtonRow } from '#/ui/business/button-row';
import { openWhatsApp } from '#/ui/format/whatsapp';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ContactActionsProps {
  client: CompanyClient;
  /** What the client is called, with a name or without. */
  name: string;
  canBook: boolean;
}

export function ContactActions({ client, name, canBook }: ContactActionsProps) {
  const t = useT();
  const router = useRouter();
  const colors = useColors();
  const { clientId, phone } = client;
  if (!phone && !canBook) return null;
  const book = () => {
    const params = { clientId, clientName: name, clientPhone: phone ?? '' };
    router.push({ pathname: '/agenda-new', params });
  };
  const action = (icon: ComponentProps<typeof Ionicons>['name'], color = colors.text) => ({
    variant: 'secondary' as const,
    icon: <Ionicons name={icon} size={22} color={color} />,
    style: styles.action,
  });
  return (
    <ButtonRow wraps>
      {phone && (
        <BusinessButton
          {...action('call-outline')}
          title={t('quorvane.clients.call')}
          // Not every device can call, and a message wouldn't change that.
          onPress={() => Linking.openURL(`tel:${displayPhone(phone)}`).catch(() => {})}
          testID="client-call"
        />
      )}
      {phone && (
        <BusinessButton
          {...action('logo-whatsapp', colors.success)}
          title={t('quorvane.common.whatsapp')}
          onPress={() => openWhatsApp(phone)}
          testID="client-whatsapp"
        />
      )}
      {canBook && (
        <BusinessButton
          {...action('calendar-outline')}
          title={t('quorvane.clients.book')}
          onPress={book}
          testID="client-book"
        />
      )}
    </ButtonRow>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'column', gap: spacing.xs, paddingHorizontal: spacing.xs, borderRadius: radii.lg },
});
