import Ionicons from '@expo/vector-icons/Ionicons';
import { router } from 'expo-router';
import { View } from 'react-native';

import { servicePhotoUrl } from '#/core/images/image-urls';
import { useT } from '#/core/texts/use-t';
import { PriceTag } from '#/features/shared/prices/price-tag';
import type { CatalogService } from '#/modules/booking-flow';
import type { CompanyProfile } from '#/modules/company-profile';
import { formatDuration } from '#/ui/format/format-duration';
import { openWhatsApp, serviceWhatsAppMessage } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ServiceRowProps {
  service: CatalogService;
  profile: CompanyProfile;
  /** Unknown until the company's booking page was read. */
  currency: string | undefined;
  /** Its own company doesn't book it. */
  isOwner: boolean;
}

/** A press books the service, or asks for it where nothing can be booked. */
export function ServiceRow({ service, profile, currency, isOwner }: ServiceRowProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const { id, name, description, photoBlobId, price, effectivePrice } = service;
  const { slug, canTakeBookings, contactWhatsApp, whatsAppMessage } = profile;
  const books = canTakeBookings && !isOwner;
  const asks = !books && Boolean(contactWhatsApp) && !isOwner;

  const book = () => router.push({ pathname: '/agendar/[slug]', params: { slug, serviceId: id } });
  const ask = () =>
    openWhatsApp(
      contactWhatsApp ?? '',
      serviceWhatsAppMessage({ template: whatsAppMessage, company: profile.name, service: name }),
    );
  return (
    <Pressable
      role={books || asks ? 'button' : 'none'}
      disabled={!books && !asks}
      onPress={books ? book : ask}
      style={styles.row}
      testID={`company-profile-service-${id}`}
    >
      <View style={styles.frame}>
        {photoBlobId ? (
          <Photo source={servicePhotoUrl(id, photoBlobId)} style={styles.photo} />
        ) : (
          <Ionicons name="sparkles-outline" size={22} color={colors.textMuted} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText bold numberOfLines={2}>
          {name}
        </AppText>
        <AppText variant="small" tone="secondary" numberOfLines={2}>
          {[formatDuration(service.durationMinutes, t), description].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      {currency && (
        <PriceTag
          size="sm"
          price={price}
          effectivePrice={effectivePrice}
          currency={currency}
          style={styles.price}
        />
      )}
      {books && <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}
      {asks && <Ionicons name="logo-whatsapp" size={20} color={colors.success} />}
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  frame: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.sm,
    overflow: 'hidden',
    backgroundColor: colors.surfaceMuted,
  },
  photo: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 2 },
  price: { maxWidth: '30%', justifyContent: 'flex-end' },
}));
