import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import {
  COUNTRIES,
  DEFAULT_COUNTRY,
  dialedCountry,
  ELSEWHERE,
  joinPhone,
  onlyDigits,
  type PhoneCountry,
  readTypedPhone,
} from '#/ui/format/phone';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { ChoiceChips } from './choice-chips';
import { Pressable } from './pressable';
import { Text } from './text';
import { TextInput } from './text-input';

/** What a number doesn't tell of itself before it is whole. */
export interface PhoneTyping {
  country: PhoneCountry;
  text: string;
}

interface PhoneInputProps extends Pick<ComponentProps<typeof TextInput>, 'autoComplete' | 'onSubmitEditing'> {
  /** Digits only, the calling code first; empty when there is no number. */
  value: string;
  onChange: (value: string, typing: PhoneTyping) => void;
  /** Goes on with what was typed before the field was built anew. */
  initialTyping?: PhoneTyping;
  placeholder?: string;
  testID?: string;
}

export function PhoneInput({
  value,
  onChange,
  initialTyping = { country: DEFAULT_COUNTRY, text: '' },
  placeholder = '300 111 2233',
  testID,
  ...rest
}: PhoneInputProps) {
  const t = useT();
  const colors = useColors();
  const styles = useStyles();
  const [typing, setTyping] = useState(initialTyping);
  const [isListOpen, setIsListOpen] = useState(false);

  // A whole number tells its country itself, also one that arrives after the first drawing.
  const digits = onlyDigits(value);
  const country = dialedCountry(digits) ?? (digits.length > 10 ? ELSEWHERE : typing.country);
  const national = digits.startsWith(country.dialCode) ? digits.slice(country.dialCode.length) : digits;
  // A «+» stays in view until the number behind it is whole and tells its country.
  const isDialing = typing.text.startsWith('+') && onlyDigits(typing.text) === national;
  const shown = country === ELSEWHERE && national ? `+${national}` : national;

  const change = (text: string, next: { country: PhoneCountry; national: string }) => {
    const nextTyping = { country: next.country, text };
    setTyping(nextTyping);
    onChange(joinPhone(next.country, next.national), nextTyping);
  };

  return (
    <View>
      <View style={styles.row}>
        <Pressable
          aria-label={t('quorvane.phone.change-country')}
          aria-expanded={isListOpen}
          testID={testID && `${testID}-country`}
          onPress={() => setIsListOpen(!isListOpen)}
          style={[styles.box, styles.countryButton]}
        >
          <Text style={styles.countryCode}>
            {country.dialCode ? `${country.flag} +${country.dialCode}` : country.flag}
          </Text>
          <Ionicons
            name={isListOpen ? 'chevron-up' : 'chevron-down'}
            size={14}
            color={colors.textSecondary}
          />
        </Pressable>
        <TextInput
          {...rest}
          aria-label={t('quorvane.settings.phone')}
          inputMode="tel"
          placeholder={placeholder}
          placeholderTextColor={colors.textMuted}
          testID={testID}
          value={isDialing ? typing.text : shown}
          onChangeText={(text) => change(text, readTypedPhone(text, country))}
          style={[styles.box, styles.number]}
        />
      </View>
      {isListOpen && (
        <View style={styles.countries}>
          <ChoiceChips
            label={t('quorvane.phone.change-country')}
            options={COUNTRIES.map(({ iso, flag, nameKey, dialCode }) => ({
              value: iso,
              label: `${flag} ${t(nameKey)} +${dialCode}`,
            }))}
            value={country.iso}
            onChange={(iso) => {
              setIsListOpen(false);
              change(typing.text, { country: COUNTRIES.find((option) => option.iso === iso)!, national });
            }}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', gap: spacing.sm },
  box: {
    minHeight: 48,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: 10,
    backgroundColor: colors.bg,
  },
  countryButton: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: spacing.md },
  countryCode: { fontSize: 15, color: colors.text },
  number: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: spacing.md,
    paddingVertical: 10,
    // Phone browsers zoom in on smaller ones.
    fontSize: 16,
    color: colors.text,
  },
  countries: { marginTop: spacing.sm },
}));
