import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { useColors } from '#/ui/theme/use-colors';

import { BusinessField } from './business-field';

type SearchFieldProps = Pick<
  ComponentProps<typeof BusinessField>,
  'value' | 'onChangeText' | 'placeholder' | 'testID'
> & {
  /** What shows still answers what was typed before. */
  isSearching?: boolean;
};

/** Where people type what they look for. */
export function SearchField(props: SearchFieldProps) {
  const { value, onChangeText, placeholder, testID, isSearching = false } = props;
  const t = useT();
  const { textMuted } = useColors();
  return (
    <View>
      <BusinessField
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        inputMode="search"
        autoCorrect={false}
        testID={testID}
        style={styles.input}
      />
      <View style={styles.icon}>
        <Ionicons aria-hidden name="search" size={18} color={textMuted} />
      </View>
      {isSearching && <Loading inline style={styles.searching} />}
      {value ? (
        <View style={styles.clear}>
          <IconButton
            icon="close-circle"
            label={t('quorvane.common.clear')}
            size={20}
            color={textMuted}
            onPress={() => onChangeText('')}
            testID={testID && `${testID}-clear`}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  input: { paddingHorizontal: 42 },
  icon: {
    position: 'absolute',
    left: 14,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  searching: { position: 'absolute', right: 44, top: 0, bottom: 0, justifyContent: 'center' },
  clear: { position: 'absolute', right: 12, top: 0, bottom: 0, justifyContent: 'center' },
});
