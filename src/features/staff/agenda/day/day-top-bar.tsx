import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { BackArrow } from '#/ui/layout/back-arrow';
import { useIsFirstScreen } from '#/ui/layout/use-is-first-screen';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface DayTopBarProps {
  title: string;
  /** The title leads to another date. */
  onPressTitle: () => void;
  onOpenMonth: () => void;
  right: ReactNode;
}

export function DayTopBar({ title, onPressTitle, onOpenMonth, right }: DayTopBarProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const insets = useSafeAreaInsets();
  const isFirst = useIsFirstScreen();
  usePageTitle(title);
  return (
    <View style={[styles.bar, { marginTop: insets.top }]}>
      <View style={styles.side}>
        {isFirst ? (
          <IconButton
            icon="calendar-outline"
            label={t('quorvane.agenda.open-month')}
            onPress={onOpenMonth}
            testID="agenda-open-month"
          />
        ) : (
          <BackArrow size={26} testID="agenda-day-back" />
        )}
      </View>
      <View role="heading" style={styles.middle}>
        <Pressable
          aria-label={title}
          accessibilityHint={t('quorvane.agenda.pick-date')}
          onPress={onPressTitle}
          testID="agenda-day-title"
          style={styles.title}
        >
          <Text numberOfLines={1} style={styles.text}>
            {title}
          </Text>
          <Ionicons name="chevron-down" size={16} color={colors.textSecondary} />
        </Pressable>
      </View>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: { height: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
  side: { width: 40 },
  right: { alignItems: 'flex-end' },
  middle: { flex: 1, alignItems: 'center' },
  title: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.sm,
  },
  text: { flexShrink: 1, fontSize: 18, fontWeight: '800', color: colors.text },
}));
