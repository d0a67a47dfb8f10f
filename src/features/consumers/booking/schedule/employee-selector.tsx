import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { employeePhotoUrl } from '#/core/images/image-urls';
import { useT } from '#/core/texts/use-t';
import { bookingRadius, useBookingColors } from '#/features/consumers/booking/parts/booking-colors';
import type { EmployeeOption } from '#/modules/booking-flow';
import { employeeAvatar } from '#/ui/business/employee-avatar';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { SideScroller } from '#/ui/layout/side-scroller';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface EmployeeSelectorProps {
  employees: readonly EmployeeOption[];
  /** Null: anyone. */
  selectedId: string | null;
  onSelect: (employee: EmployeeOption | null) => void;
  serviceId: string;
}

export function EmployeeSelector({ employees, selectedId, onSelect, serviceId }: EmployeeSelectorProps) {
  const t = useT();
  const colors = useBookingColors();
  const styles = useStyles();
  const chosen = useRef<View>(null);
  return (
    <SideScroller chosen={chosen} contentContainerStyle={styles.row}>
      <Option
        name={t('quorvane.booking.anyone')}
        ref={selectedId === null ? chosen : undefined}
        isSelected={selectedId === null}
        onPress={() => onSelect(null)}
        testID={`booking-employee-any-${serviceId}`}
      >
        <Ionicons name="people" size={24} color={colors.textMuted} />
      </Option>
      <View style={styles.divider} />
      {employees.map((employee) => (
        <Option
          key={employee.id}
          name={employee.name}
          ref={employee.id === selectedId ? chosen : undefined}
          isSelected={employee.id === selectedId}
          onPress={() => onSelect(employee)}
          testID={`booking-employee-${employee.id}`}
        >
          <Portrait employee={employee} />
        </Option>
      ))}
    </SideScroller>
  );
}

interface OptionProps {
  ref?: Ref<View>;
  name: string;
  isSelected: boolean;
  onPress: () => void;
  testID: string;
  children: ReactNode;
}

function Option({ ref, name, isSelected, onPress, testID, children }: OptionProps) {
  const colors = useBookingColors();
  const styles = useStyles();
  return (
    <Pressable
      ref={ref}
      selected={isSelected}
      aria-label={name}
      onPress={onPress}
      testID={testID}
      style={styles.option}
    >
      <View style={[styles.ring, isSelected && styles.selectedRing]}>
        <View style={styles.circle}>{children}</View>
        {isSelected && (
          <View style={styles.badge}>
            <Ionicons name="checkmark" size={12} color={colors.accentContrast} />
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
        {name}
      </Text>
    </Pressable>
  );
}

function Portrait({ employee: { id, name, photoBlobId } }: { employee: EmployeeOption }) {
  const styles = useStyles();
  const { initials, color } = employeeAvatar(id, name);
  return (
    <View style={[styles.portrait, { backgroundColor: color }]}>
      <Text style={styles.initials}>{initials}</Text>
      {photoBlobId && <Photo source={employeePhotoUrl(id, photoBlobId)} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const useStyles = makeStyles(({ booking, onMedia }) => ({
  row: { flexGrow: 1, gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.xs },
  divider: { width: 1, marginVertical: spacing.md, backgroundColor: booking.border },
  option: { minWidth: 76, alignItems: 'center', gap: 6, borderRadius: bookingRadius.md },
  ring: { padding: 3, borderWidth: 2, borderColor: 'transparent', borderRadius: bookingRadius.pill },
  selectedRing: { borderColor: booking.accent },
  circle: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: bookingRadius.pill,
    backgroundColor: booking.surfaceMuted,
  },
  portrait: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  initials: { fontSize: 18, fontWeight: '700', color: onMedia },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: bookingRadius.pill,
    borderWidth: 2,
    borderColor: booking.bg,
    backgroundColor: booking.accent,
  },
  name: { maxWidth: 112, fontSize: 13, color: booking.textMuted },
  selectedName: { fontWeight: '700', color: booking.text },
}));
