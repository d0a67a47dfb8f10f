import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { type JoinSheetRequest, JoinWaitlistSheet } from '#/features/consumers/visits/join-waitlist-sheet';
import {
  type BookingCompany,
  type BookingDraft,
  type BookingDraftItem,
  currentDraft,
  durationOf,
  employeesFor,
  reconcileTime,
} from '#/modules/booking-flow';
import { endOnSameDay } from '#/modules/waitlist';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { useNow } from '#/ui/format/use-now';
import { Loading } from '#/ui/kit/loading';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { bookableBusySlots } from './bookable-busy-slots';
import { ReadFailure } from './read-failure';
import type { OnTime } from './schedule-props';
import { TimeSlotPicker } from './time-slot-picker';
import { useDaySlots } from './use-day-slots';

interface ServiceSlotsProps {
  company: BookingCompany;
  draft: BookingDraft;
  /** As the catalog has it now. */
  item: BookingDraftItem;
  onTime: OnTime;
  /** Taken times lead to the company's waiting list. */
  waitlist?: boolean;
}

/** The start times of one service on the draft's day. */
export function ServiceSlots({ company, draft, item, onTime, waitlist = false }: ServiceSlotsProps) {
  const t = useT();
  const colors = useBookingColors();
  const styles = useStyles();
  const now = useNow();
  const [request, setRequest] = useState<JoinSheetRequest | null>(null);
  const { service, employee, startTime } = item;
  const { date } = draft;
  const { data: catalog } = useServiceCatalog(company.id);
  const { data: slots = [], ...read } = useDaySlots(company.id, draft, service.id);
  const isSettled = read.isSuccess && !read.isPlaceholderData && !read.isFetching;

  const time = isSettled ? reconcileTime(currentDraft(draft, catalog), service.id, slots) : startTime;
  useEffect(() => {
    if (time !== startTime) onTime(service.id, time, draft);
  }, [time, startTime, onTime, service.id, draft]);

  const shown = waitlist && date ? bookableBusySlots(slots, date, now) : slots;
  const openSheet = (busyTime: string) => {
    // The times of the day before stay until the new ones are there.
    if (!date || read.isPlaceholderData) return;
    const durationMinutes = durationOf(item);
    setRequest({
      companyId: company.id,
      serviceId: service.id,
      serviceName: service.name,
      employeeId: employee?.id ?? null,
      employeeName: employee?.name ?? null,
      date,
      time: busyTime,
      durationMinutes,
      dayEnd: endOnSameDay(shown.at(-1)?.time ?? busyTime, durationMinutes),
      timeFormat: company.timeFormat,
    });
  };

  return (
    <View style={styles.slots}>
      {read.isLoading && <Loading color={colors.textMuted} style={styles.loading} />}
      {read.isLoadingError && <ReadFailure />}
      {shown.length > 0 && (
        <View style={read.isPlaceholderData && styles.outdated}>
          <TimeSlotPicker
            slots={shown}
            selectedTime={startTime}
            timeFormat={company.timeFormat}
            onSelect={(chosen) => onTime(service.id, chosen)}
            serviceId={service.id}
            onBusy={waitlist ? openSheet : undefined}
          />
        </View>
      )}
      {isSettled && date && shown.length === 0 && (
        <Text style={styles.message}>
          {t(
            employeesFor(catalog, service.id).length > 0
              ? 'quorvane.booking.no-slots-day'
              : 'quorvane.booking.nobody-offers',
          )}
        </Text>
      )}
      {waitlist && isSettled && shown.length > 0 && shown.every(({ available }) => !available) && (
        <Text style={styles.message}>{t('quorvane.waitlist.day-full-hint')}</Text>
      )}
      <JoinWaitlistSheet request={request} onClose={() => setRequest(null)} />
    </View>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  slots: { gap: spacing.sm },
  loading: { height: 52 },
  outdated: { opacity: 0.5 },
  message: { paddingHorizontal: spacing.lg, fontSize: 14, lineHeight: 20, color: booking.textMuted },
}));
