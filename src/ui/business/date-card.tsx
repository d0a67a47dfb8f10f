import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage, useT } from '#/core/texts/use-t';
import { pressBeside } from '#/platform/press-beside';
import { monthOf, monthRange, shiftMonth, type YearMonth } from '#/ui/format/calendar';
import { monthLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { AppWindow } from '#/ui/kit/app-window';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { TextButton } from '#/ui/kit/text-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { DateCardDays } from './date-card-days';
import { DateCardMonths } from './date-card-months';

const MAX_WIDTH = 360;
/** Between the card and the edges of the window. */
const MARGIN = 16;

/** In the window. */
export interface DateCardPlace {
  left: number;
  top: number;
}

interface DateCardProps {
  label: string;
  /** Null until it is known. */
  place: DateCardPlace | null;
  value: string | null;
  min?: string;
  max?: string;
  today: string;
  onSelect: (date: string) => void;
  onClose: () => void;
}

/** A calendar that floats over the screen, as near to its place as the window has room for it. */
export function DateCard(props: DateCardProps) {
  const { label, place, value, min = '', max = '9999-12-31', today, onSelect, onClose } = props;
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [height, setHeight] = useState<number>();
  const [month, setMonth] = useState(() => monthOf(value ?? today));
  const [choosesMonth, setChoosesMonth] = useState(false);

  const canSelect = (date: string) => date >= min && date <= max;
  const canShow = (candidate: YearMonth) => {
    const { from, to } = monthRange(candidate);
    return to >= min && from <= max;
  };
  const canGo = (months: 1 | -1) => choosesMonth || canShow(shiftMonth(month, months));
  const go = (months: 1 | -1) => setMonth(shiftMonth(month, choosesMonth ? months * 12 : months));

  const width = Math.min(window.width - 2 * MARGIN, MAX_WIDTH);
  const highest = Math.max(MARGIN, insets.top);
  const lowest = window.height - Math.max(MARGIN, insets.bottom);
  const isPlaced = place !== null && height !== undefined;
  const position = isPlaced && {
    left: Math.max(MARGIN, Math.min(place.left, window.width - MARGIN - width)),
    top: Math.max(highest, Math.min(place.top, lowest - height)),
  };

  return (
    <AppWindow animationType="fade" onRequestClose={onClose} aria-label={label}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        testID="date-card"
        style={[styles.card, { width, maxHeight: lowest - highest }, position || styles.unplaced]}
      >
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <Pressable
              aria-label={t('quorvane.datepicker.pick-month')}
              aria-expanded={choosesMonth}
              onPress={() => setChoosesMonth(!choosesMonth)}
              style={styles.title}
            >
              <AppText bold variant="title" aria-live="polite" style={styles.titleText}>
                {choosesMonth ? month.year : monthLabel(monthRange(month).from, language)}
              </AppText>
              <Ionicons name={choosesMonth ? 'chevron-up' : 'chevron-down'} size={16} color={colors.text} />
            </Pressable>
            <IconButton
              icon="chevron-back"
              label={t('quorvane.datepicker.previous')}
              disabled={!canGo(-1)}
              onPress={() => go(-1)}
            />
            <IconButton
              icon="chevron-forward"
              label={t('quorvane.datepicker.next')}
              disabled={!canGo(1)}
              onPress={() => go(1)}
            />
          </View>
          <View style={styles.body}>
            {choosesMonth ? (
              <DateCardMonths
                shown={month}
                canShow={canShow}
                onSelect={(chosen) => {
                  setMonth(chosen);
                  setChoosesMonth(false);
                }}
              />
            ) : (
              <DateCardDays
                month={month}
                selected={value}
                today={today}
                canSelect={canSelect}
                onSelect={onSelect}
              />
            )}
          </View>
          <View style={styles.foot}>
            <TextButton
              title={t('quorvane.datepicker.today')}
              disabled={!canSelect(today)}
              onPress={() => onSelect(today)}
            />
            <AppText variant="caption" tone="tertiary" style={styles.hint}>
              {t('quorvane.datepicker.hint')}
            </AppText>
          </View>
        </ScrollView>
      </View>
      {/* It lies behind but comes later, so that the keyboard's focus starts in the card. */}
      <Pressable
        {...pressBeside(onClose)}
        aria-label={t('quorvane.datepicker.close')}
        testID="date-card-backdrop"
        style={styles.backdrop}
      />
    </AppWindow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    position: 'absolute',
    zIndex: 1,
    borderRadius: radii.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
  unplaced: { left: MARGIN, top: 0, opacity: 0 },
  content: { padding: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xl, paddingRight: 10 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: spacing.sm },
  titleText: { flexShrink: 1 },
  // As high as the longest month, so that nothing moves under the finger.
  body: { height: 24 + 6 * 42 },
  foot: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.sm,
  },
  hint: { flex: 1, textAlign: 'right' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    borderRadius: 0,
    backgroundColor: colors.scrim,
    // It lets no press show.
    opacity: 1,
    boxShadow: 'none',
  },
}));
