import { Fragment, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { ScreenHeader } from '#/features/consumers/booking/parts/screen-header';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { PromoBadges } from '#/features/consumers/booking/prices/promo-badges';
import { useDraftPricing } from '#/features/consumers/booking/prices/use-draft-pricing';
import { PriceTag } from '#/features/shared/prices/price-tag';
import { canAddService, currentDraft, isComplete } from '#/modules/booking-flow';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { AddServiceLink } from './add-service-link';
import { BookingFooter } from './booking-footer';
import { EmployeesSheet } from './employees-sheet';
import { ScheduleCalendar } from './schedule-calendar';
import type { ScheduleProps } from './schedule-props';
import { ServiceSlots } from './service-slots';
import { useSlotsSettling } from './use-day-slots';

/** Artists, day and times of a visit with several services. */
export function MultiSchedule(props: ScheduleProps) {
  const { company, draft, onEmployee, onDate, onTime, onAddService, onContinue, onBack } = props;
  const t = useT();
  const shared = useBookingStyles();
  const styles = useStyles();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { data: catalog } = useServiceCatalog(company.id);
  const { items } = currentDraft(draft, catalog);
  const isSettling = useSlotsSettling();
  const pricing = useDraftPricing(company, draft);
  const { currency } = company;
  return (
    <View style={shared.screen}>
      <ScreenHeader title={t('quorvane.booking.choose-day-time')} onBack={onBack} />
      <Pressable
        onPress={() => setSheetOpen(true)}
        testID="booking-employees-summary"
        style={[shared.column, shared.inset, styles.summary]}
      >
        <Text numberOfLines={1} style={styles.employees}>
          {items.map(({ employee }) => employee?.name ?? t('quorvane.booking.anyone')).join(' · ')}
        </Text>
        <Text style={shared.link}>{t('quorvane.common.change')}</Text>
      </Pressable>
      <ScrollView contentContainerStyle={[shared.column, shared.content]}>
        <ScheduleCalendar company={company} draft={draft} onSelect={onDate} />
        {items.map((item, index) => {
          const { promotions, ...price } = pricing.items[item.service.id]!;
          return (
            <Fragment key={item.service.id}>
              {index > 0 && <View style={styles.divider} />}
              <View style={styles.service}>
                <View style={[shared.inset, styles.heading]}>
                  <View style={styles.name}>
                    <Text role="heading" aria-level={2} style={shared.name}>
                      {item.service.name}
                    </Text>
                    <PromoBadges promotions={promotions} currency={currency} />
                  </View>
                  <PriceTag {...price} currency={currency} size="sm" />
                </View>
                <View style={styles.slots}>
                  <ServiceSlots company={company} draft={draft} item={item} onTime={onTime} />
                </View>
              </View>
            </Fragment>
          );
        })}
        {canAddService(draft) && <AddServiceLink onPress={onAddService} />}
      </ScrollView>
      <BookingFooter
        meta={t('quorvane.booking.services-count', { count: items.length })}
        total={<PriceTag {...pricing.total} currency={currency} size="lg" />}
        canContinue={isComplete(draft) && !isSettling}
        onContinue={onContinue}
      />
      <EmployeesSheet
        visible={isSheetOpen}
        company={company}
        draft={draft}
        onEmployee={onEmployee}
        onClose={() => setSheetOpen(false)}
      />
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  summary: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  employees: { flex: 1, fontSize: 15, color: booking.textMuted },
  divider: { height: 1, marginHorizontal: spacing.lg, backgroundColor: booking.border },
  service: { gap: spacing.sm },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  name: { flex: 1, gap: spacing.xs },
  slots: { minHeight: 64 },
}));
