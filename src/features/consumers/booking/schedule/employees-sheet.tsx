import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { BookingButton } from '#/features/consumers/booking/parts/booking-button';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import { type BookingCompany, type BookingDraft, employeesFor } from '#/modules/booking-flow';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { EmployeeSelector } from './employee-selector';
import type { ScheduleProps } from './schedule-props';

interface EmployeesSheetProps extends Pick<ScheduleProps, 'onEmployee'> {
  visible: boolean;
  company: BookingCompany;
  draft: BookingDraft;
  onClose: () => void;
}

/** The artist of each service. */
export function EmployeesSheet({ visible, company, draft, onEmployee, onClose }: EmployeesSheetProps) {
  const t = useT();
  const colors = useBookingColors();
  const shared = useBookingStyles();
  const styles = useStyles();
  const { data: catalog } = useServiceCatalog(company.id);
  const title = t('quorvane.booking.choose-artist-each');
  return (
    <BottomSheet visible={visible} label={title} onClose={onClose} style={styles.sheet}>
      <View style={[shared.inset, styles.header]}>
        <Text role="heading" style={[shared.title, styles.title]}>
          {title}
        </Text>
        <Pressable
          aria-label={t('quorvane.common.close')}
          hitSlop={8}
          onPress={onClose}
          testID="booking-employees-close"
          style={styles.close}
        >
          <Ionicons name="close" size={18} color={colors.text} />
        </Pressable>
      </View>
      <ScrollView style={styles.body} contentContainerStyle={styles.services}>
        {draft.items.map(({ service, employee }) => (
          <View key={service.id} style={styles.service}>
            <Text role="heading" aria-level={2} style={[shared.inset, shared.name]}>
              {service.name}
            </Text>
            <EmployeeSelector
              employees={employeesFor(catalog, service.id)}
              selectedId={employee?.id ?? null}
              onSelect={(choice) => onEmployee(service.id, choice)}
              serviceId={service.id}
            />
          </View>
        ))}
      </ScrollView>
      <View style={shared.inset}>
        <BookingButton title={t('quorvane.common.done')} onPress={onClose} testID="booking-employees-done" />
      </View>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ booking }) => ({
  sheet: { maxHeight: '85%', gap: spacing.lg, paddingHorizontal: 0, backgroundColor: booking.bg },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  close: {
    minWidth: 32,
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: bookingRadius.pill,
    backgroundColor: booking.surfaceMuted,
  },
  body: { flexGrow: 0 },
  services: { gap: spacing.lg },
  service: { gap: spacing.sm },
}));
