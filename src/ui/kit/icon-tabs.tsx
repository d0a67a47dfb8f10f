import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { Pressable } from './pressable';

type IconName = keyof typeof Ionicons.glyphMap;

interface IconTab {
  /** Shows as an outline while another tab is open. */
  icon: { [Name in IconName]: `${Name}-outline` extends IconName ? Name : never }[IconName];
  label: TranslationKey;
}

interface IconTabsProps<Value extends string> {
  tabs: Readonly<Record<Value, IconTab>>;
  selected: Value;
  onSelect: (value: Value) => void;
  /** Begins the test id of each tab. */
  testID: string;
}

/** The parts of a page, of which one shows. */
export function IconTabs<Value extends string>({ tabs, selected, onSelect, testID }: IconTabsProps<Value>) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  return (
    <View role="tablist" style={styles.tabs}>
      {(Object.keys(tabs) as Value[]).map((value) => {
        const { icon, label } = tabs[value];
        const isSelected = value === selected;
        return (
          <Pressable
            key={value}
            role="tab"
            aria-label={t(label)}
            selected={isSelected}
            onPress={() => onSelect(value)}
            style={[styles.tab, isSelected && styles.selected]}
            testID={`${testID}-${value}`}
          >
            <Ionicons
              name={isSelected ? icon : `${icon}-outline`}
              size={24}
              color={isSelected ? colors.text : colors.textMuted}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  tabs: {
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderStrong,
  },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: colors.text },
}));
