import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { compareTexts } from '#/core/compare-texts';
import { useLanguage, useT } from '#/core/texts/use-t';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { ScreenHeader } from '#/features/consumers/booking/parts/screen-header';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { PromoBadges } from '#/features/consumers/booking/prices/promo-badges';
import { useDraftPricing } from '#/features/consumers/booking/prices/use-draft-pricing';
import { PriceTag } from '#/features/shared/prices/price-tag';
import type { BookingCompany, BookingDraft } from '#/modules/booking-flow';
import { formatSlotTime } from '#/ui/format/times';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDate } from '#/ui/format/visit-dates';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

const MAX_QUOTE_WAIT_MS = 5_000;

interface ConfirmBookingProps {
  company: BookingCompany;
  draft: BookingDraft;
  /** The booking is on its way. */
  busy: boolean;
  onBack: () => void;
  onConfirm: () => void;
}

export function ConfirmBooking({ company, draft, busy, onBack, onConfirm }: ConfirmBookingProps) {
  const t = useT();
  const language = useLanguage();
  const now = useNow();
  const insets = useSafeAreaInsets();
  const shared = useBookingStyles();
  const styles = useStyles();
  const pricing = useDraftPricing(company, draft);
  const isQuoteLate = useIsLater(MAX_QUOTE_WAIT_MS);
  const { currency, timeFormat, showPrices } = company;
  // Nobody should book at a price that they haven't seen.
  const awaitsPrice = showPrices && pricing.isQuoting && !isQuoteLate;
  const items = [...draft.items].sort((a, b) => compareTexts(a.startTime ?? '', b.startTime ?? ''));
  return (
    <View style={shared.screen}>
      <ScreenHeader title={t('quorvane.booking.confirm-title')} disabled={busy} onBack={onBack} />
      <ScrollView contentContainerStyle={[shared.column, shared.inset, shared.content]}>
        <View style={[shared.card, styles.recap]}>
          <View style={styles.visit}>
            <Text style={styles.company}>{company.name}</Text>
            <Text style={styles.date}>{draft.date && formatVisitDate(draft.date, now, language)}</Text>
          </View>
          {items.map(({ service, employee, startTime }) => {
            const { promotions, ...price } = pricing.items[service.id]!;
            const artist = employee?.name ?? t('quorvane.booking.any-professional');
            return (
              <View key={service.id} style={styles.item}>
                <View style={styles.texts}>
                  <Text style={shared.name}>{service.name}</Text>
                  <Text style={styles.terms}>
                    {startTime ? `${artist} · ${formatSlotTime(startTime, timeFormat)}` : artist}
                  </Text>
                  <PromoBadges promotions={promotions} currency={currency} />
                </View>
                <PriceTag {...price} currency={currency} size="sm" />
              </View>
            );
          })}
          {showPrices && (
            <View style={[styles.item, styles.total]}>
              <Text style={[shared.name, styles.totalLabel]}>{t('quorvane.booking.total')}</Text>
              <PriceTag {...pricing.total} currency={currency} size="lg" />
            </View>
          )}
        </View>
        <Text style={styles.note}>{t('quorvane.booking.confirm-note')}</Text>
      </ScrollView>
      <View style={[shared.column, shared.inset, shared.footer, { paddingBottom: insets.bottom + 16 }]}>
        <BookingButton
          title={t('quorvane.common.confirm')}
          busy={busy || awaitsPrice}
          onPress={onConfirm}
          testID="booking-confirm"
        />
      </View>
    </View>
  );
}

/** Whether the component has been there for so long. */
function useIsLater(delayMs: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return isLater;
}

const useStyles = makeStyles(({ booking }) => ({
  recap: { paddingHorizontal: spacing.lg },
  visit: { gap: 2, paddingVertical: spacing.lg },
  company: { fontSize: 18, fontWeight: '800', color: booking.text },
  date: { fontSize: 15, textTransform: 'capitalize', color: booking.textMuted },
  // In large text, prices stand below.
  item: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingVertical: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: booking.border,
  },
  texts: { flex: 1, flexBasis: 90, gap: spacing.xs },
  terms: { fontSize: 14, color: booking.textMuted },
  total: { alignItems: 'center' },
  totalLabel: { flexGrow: 1 },
  note: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: booking.textMuted },
}));
