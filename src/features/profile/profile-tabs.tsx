import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

export type ProfileTab = 'saved' | 'liked' | 'following';

export const PROFILE_TABS = {
  saved: {
    icon: 'bookmark',
    outline: 'bookmark-outline',
    label: 'quorvane.saved.title',
    ifEmpty: 'quorvane.profile.saved-empty',
  },
  liked: {
    icon: 'heart',
    outline: 'heart-outline',
    label: 'quorvane.profile.liked',
    ifEmpty: 'quorvane.profile.liked-empty',
  },
  following: {
    icon: 'storefront',
    outline: 'storefront-outline',
    label: 'quorvane.company.following',
    ifEmpty: 'quorvane.profile.following-empty',
  },
} as const;

interface ProfileTabsProps {
  selected: ProfileTab;
  onSelect: (tab: ProfileTab) => void;
}

export function ProfileTabs({ selected, onSelect }: ProfileTabsProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  return (
    <View role="tablist" style={styles.tabs}>
      {(Object.keys(PROFILE_TABS) as ProfileTab[]).map((tab) => {
        const { icon, outline, label } = PROFILE_TABS[tab];
        const isSelected = tab === selected;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-label={t(label)}
            selected={isSelected}
            onPress={() => onSelect(tab)}
            style={[styles.tab, isSelected && styles.selected]}
            testID={`personal-profile-tab-${tab}`}
          >
            <Ionicons
              name={isSelected ? icon : outline}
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
