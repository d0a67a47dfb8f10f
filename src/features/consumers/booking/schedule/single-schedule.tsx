import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { ScreenHeader } from '#/features/consumers/booking/parts/screen-header';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { PromoBadges } from '#/features/consumers/booking/prices/promo-badges';
import { useDraftPricing } from '#/features/consumers/booking/prices/use-draft-pricing';
import { PriceTag } from '#/features/shared/prices/price-tag';
import { currentDraft, durationOf } from '#/modules/booking-flow';
import { useServiceCatalog, useServiceEmployees } from '#/queries/booking/use-service-catalog';
import { useLowWindow } from '#/ui/layout/window-class';

import { AddServiceLink } from './add-service-link';
import { BookingFooter } from './booking-footer';
import { EmployeeSelector } from './employee-selector';
import { FooterServiceCard } from './footer-service-card';
import { ScheduleCalendar } from './schedule-calendar';
import type { ScheduleProps } from './schedule-props';
import { ServiceSlots } from './service-slots';
import { useSlotsSettling } from './use-day-slots';

/** Artist, day and time of a visit with one service. */
export function SingleSchedule(props: ScheduleProps) {
  const { company, draft, onEmployee, onDate, onTime, onAddService, onContinue, onBack } = props;
  const t = useT();
  const styles = useBookingStyles();
  const { data: catalog } = useServiceCatalog(company.id);
  const item = currentDraft(draft, catalog).items[0]!;
  const { service, employee, startTime } = item;
  const employees = useServiceEmployees(company.id, service.id).data ?? [];
  const isSettling = useSlotsSettling();
  const { promotions, ...price } = useDraftPricing(company, draft).items[service.id]!;
  // There, the footer would leave no room for the calendar.
  const isLow = useLowWindow();
  const scroller = useRef<ScrollView>(null);
  const slotsTop = useRef(0);
  const selectDate = (date: string) => {
    onDate(date);
    // Low windows hide the day's times below the calendar.
    if (isLow) scroller.current?.scrollTo({ y: slotsTop.current });
    else scroller.current?.scrollToEnd();
  };
  const footer = (
    <BookingFooter
      meta={t('quorvane.booking.one-service-meta', { minutes: durationOf(item) })}
      total={<PriceTag {...price} currency={company.currency} size="lg" />}
      canContinue={draft.date !== null && startTime !== null && !isSettling}
      onContinue={onContinue}
      legal
    >
      <FooterServiceCard
        name={service.name}
        price={<PriceTag {...price} currency={company.currency} size="sm" />}
        badges={<PromoBadges promotions={promotions} currency={company.currency} />}
      />
    </BookingFooter>
  );
  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('quorvane.booking.select-date-time')} onBack={onBack} />
      <ScrollView ref={scroller} contentContainerStyle={[styles.column, styles.content]}>
        {/* Browsers tell of another height, as each month has its own, but not of another place. */}
        <View
          style={{ gap: styles.content.gap }}
          onLayout={({ nativeEvent }) => (slotsTop.current = nativeEvent.layout.height)}
        >
          <EmployeeSelector
            employees={employees}
            selectedId={employee?.id ?? null}
            onSelect={(choice) => onEmployee(service.id, choice)}
            serviceId={service.id}
          />
          <ScheduleCalendar company={company} draft={draft} onSelect={selectDate} />
        </View>
        <ServiceSlots
          company={company}
          draft={draft}
          item={item}
          onTime={onTime}
          waitlist={!company.disabledModules.includes('waitlist')}
        />
        {company.allowsMultipleBookings && <AddServiceLink onPress={onAddService} />}
        {isLow && footer}
      </ScrollView>
      {!isLow && footer}
    </View>
  );
}
