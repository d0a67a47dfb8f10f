import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

interface DayNavigationProps {
  isToday: boolean;
  onShift: (days: 1 | -1) => void;
  onToday: () => void;
}

export function DayNavigation({ isToday, onShift, onToday }: DayNavigationProps) {
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <IconButton
        icon="chevron-back"
        label={t('quorvane.agenda.previous-day')}
        onPress={() => onShift(-1)}
        testID="agenda-prev-day"
      />
      <Pressable
        selected={isToday}
        hitSlop={4}
        onPress={onToday}
        testID="agenda-day-today"
        style={[styles.today, isToday && styles.isToday]}
      >
        <Text style={styles.label}>{t('quorvane.agenda.today')}</Text>
      </Pressable>
      <IconButton
        icon="chevron-forward"
        label={t('quorvane.agenda.next-day')}
        onPress={() => onShift(1)}
        testID="agenda-next-day"
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
  today: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radii.pill,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderStrong,
  },
  isToday: { backgroundColor: colors.selected },
  label: { fontSize: 14, fontWeight: '600', color: colors.text },
}));
