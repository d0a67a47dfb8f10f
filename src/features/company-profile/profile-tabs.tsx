import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

export type ProfileTab = keyof typeof TABS;

const TABS = {
  posts: { icon: 'grid', label: 'quorvane.company.tab-posts' },
  tagged: { icon: 'person-circle', label: 'quorvane.company.tab-tagged' },
  services: { icon: 'pricetags', label: 'quorvane.company.tab-services' },
} as const;

export function ProfileTabs({ tab, onChange }: { tab: ProfileTab; onChange: (tab: ProfileTab) => void }) {
  const t = useT();
  const styles = useStyles();
  const { text, textMuted } = useColors();
  return (
    <View role="tablist" style={styles.tabs}>
      {(Object.keys(TABS) as ProfileTab[]).map((name) => {
        const { icon, label } = TABS[name];
        const isSelected = name === tab;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-label={t(label)}
            selected={isSelected}
            onPress={() => onChange(name)}
            style={[styles.tab, isSelected && styles.selected]}
            testID={`company-profile-tab-${name}`}
          >
            <Ionicons
              name={isSelected ? icon : `${icon}-outline`}
              size={24}
              color={isSelected ? text : textMuted}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(({ text }) => ({
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: text },
}));
