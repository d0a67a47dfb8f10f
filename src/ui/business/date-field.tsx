import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import { shortDate } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { useWhileOpen } from '#/ui/kit/form-area';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useIsOnCard } from './card-surface';
import { DateCard, type DateCardPlace } from './date-card';
import { LabelledField } from './labelled-field';

interface DateFieldProps {
  label: string;
  /** YYYY-MM-DD, as all dates here. */
  value: string | null;
  onChange: (date: string) => void;
  /** The earliest and the latest date that can be chosen. */
  min?: string;
  max?: string;
  today: string;
  disabled?: boolean;
  testID?: string;
}

/** A date, chosen on a calendar that opens below it. */
export function DateField(props: DateFieldProps) {
  const { label, value, onChange, min, max, today, disabled, testID } = props;
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const isOnCard = useIsOnCard();
  const field = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [place, setPlace] = useState<DateCardPlace | null>(null);
  const text = value ? shortDate(value, language, true) : '—';

  const open = useWhileOpen(() => {
    setOpen(true);
    // The form may have been scrolled since the last time.
    setPlace(null);
    field.current?.measureInWindow((left, top, _width, height) => setPlace({ left, top: top + height + 10 }));
  });
  const close = () => setOpen(false);

  return (
    <LabelledField label={label}>
      <Pressable
        ref={field}
        aria-label={`${label}: ${text}`}
        disabled={disabled}
        onPress={open}
        testID={testID}
        style={[styles.field, isOnCard && styles.onCard, isOpen && styles.open, disabled && styles.disabled]}
      >
        <AppText numberOfLines={1} tone={value ? 'default' : 'muted'} style={styles.text}>
          {text}
        </AppText>
        <Ionicons name="calendar-outline" size={18} color={colors.textMuted} />
      </Pressable>
      {isOpen && (
        <DateCard
          label={label}
          place={place}
          value={value}
          min={min}
          max={max}
          today={today}
          onClose={close}
          onSelect={(date) => {
            close();
            onChange(date);
          }}
        />
      )}
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  field: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 14,
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceMuted,
  },
  onCard: { backgroundColor: colors.bg },
  open: { borderColor: colors.primary },
  disabled: { opacity: 0.6 },
  text: { flex: 1, fontSize: 16 },
}));
