import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { FocusReturn } from '#/platform/focus-return';
import {
  COUNTRIES,
  DEFAULT_COUNTRY,
  joinPhone,
  type PhoneCountry,
  type PhoneParts,
  readTypedPhone,
  splitPhone,
} from '#/ui/format/phone';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { ChoiceChips } from './choice-chips';
import { Pressable } from './pressable';
import { Text } from './text';
import { TextInput } from './text-input';

interface PhoneInputProps extends Pick<ComponentProps<typeof TextInput>, 'autoComplete' | 'onSubmitEditing'> {
  /** Digits only, the calling code first; empty when there is no number. */
  value: string;
  /** The number tells its country only once it is whole. */
  onChange: (value: string, country: PhoneCountry | null) => void;
  /** Of the number that was begun before the field was built anew. */
  initialCountry?: PhoneCountry | null;
  placeholder?: string;
  testID?: string;
}

export function PhoneInput({
  value,
  onChange,
  initialCountry = DEFAULT_COUNTRY,
  placeholder = '300 111 2233',
  testID,
  ...rest
}: PhoneInputProps) {
  const t = useT();
  const colors = useColors();
  const styles = useStyles();
  const [chosen, setChosen] = useState(initialCountry);
  const [isListOpen, setIsListOpen] = useState(false);

  // A whole number tells its country itself, also one that arrives after the first drawing.
  const { country, national } = splitPhone(value, chosen);

  const change = (parts: PhoneParts) => {
    setChosen(parts.country);
    onChange(joinPhone(parts), parts.country);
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
          <Text style={styles.countryCode}>{country ? `${country.flag} +${country.dialCode}` : '🌐'}</Text>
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
          value={country ? national : `+${national}`}
          onChangeText={(text) => change(readTypedPhone(text, country))}
          style={[styles.box, styles.number]}
        />
      </View>
      {isListOpen && (
        <FocusReturn>
          <View style={styles.countries}>
            <ChoiceChips
              label={t('quorvane.phone.change-country')}
              options={COUNTRIES.map(({ iso, flag, nameKey, dialCode }) => ({
                value: iso,
                label: `${flag} ${t(nameKey)} +${dialCode}`,
              }))}
              value={country?.iso}
              onChange={(iso) => {
                setIsListOpen(false);
                change({ country: COUNTRIES.find((option) => option.iso === iso)!, national });
              }}
            />
          </View>
        </FocusReturn>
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
