import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface FilterButtonProps {
  /** Something is hidden. */
  active: boolean;
  onPress: () => void;
}

export function FilterButton({ active, onPress }: FilterButtonProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  return (
    <Pressable
      aria-label={t('quorvane.agenda.filter.title')}
      selected={active}
      hitSlop={10}
      onPress={onPress}
      testID="agenda-filter"
      style={styles.button}
    >
      <Ionicons name="filter" size={22} color={colors.text} />
      {active && <View style={styles.mark} testID="agenda-filter-active" />}
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  button: {
    width: 32,
    height: 32,
    minWidth: 0,
    minHeight: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderRadius: radii.pill,
    borderWidth: 1.5,
    borderColor: colors.bg,
    backgroundColor: colors.primary,
  },
}));
