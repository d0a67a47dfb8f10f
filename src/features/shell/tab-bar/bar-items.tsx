import Ionicons from '@expo/vector-icons/Ionicons';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useT } from '#/core/texts/use-t';
import { useActiveAccountView } from '#/modules/accounts';
import { AccountAvatar } from '#/ui/business/account-avatar';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import {
  CENTER_DOT,
  CENTER_ICON,
  CENTER_SLOT,
  CENTER_TOP,
  LABEL_HEIGHT,
  LABEL_SCALE,
  lerp,
} from './bar-sizes';
import type { TabIcon } from './tab-icons';
import { TabButton } from './tab-button';
import type { Tab } from './tabs-of';

interface ItemProps {
  tab: Tab;
  icon: TabIcon;
  /** Of the bar's collapse, from 0 to 1. */
  progress: SharedValue<number>;
}

/** Up to the bar's edges: a collapsed bar is hardly higher than a touch area must be. */
const TOUCH_MARGIN = { top: 6, bottom: 6 };

export function IconItem({ tab, icon, labeled, progress }: ItemProps & { labeled: boolean }) {
  const label = useT()(icon.labelKey);
  const styles = useStyles();
  const colors = useColors();
  return (
    <TabButton
      tab={tab}
      label={label}
      testID={icon.testID}
      hitSlop={TOUCH_MARGIN}
      style={[styles.item, labeled && styles.labeled, tab.isSelected && styles.selected]}
    >
      <Ionicons
        name={tab.isSelected ? icon.active : icon.idle}
        size={labeled ? 24 : 27}
        color={colors.text}
      />
      {labeled && <TabLabel text={label} isSelected={tab.isSelected} progress={progress} />}
    </TabButton>
  );
}

/** The account that is acted as. */
export function AvatarItem({ tab }: { tab: Tab }) {
  const t = useT();
  const styles = useStyles();
  const { photo, name } = useActiveAccountView();
  return (
    <TabButton
      tab={tab}
      label={t('quorvane.tabs.profile')}
      testID="tab-profile"
      hitSlop={TOUCH_MARGIN}
      style={[styles.item, tab.isSelected && styles.selected]}
    >
      <AccountAvatar photo={photo} name={name} size={28} style={tab.isSelected && styles.ring} />
    </TabButton>
  );
}

/** The button that rises above the bar, and sinks into it when the bar collapses. */
export function CenterItem({ tab, icon, progress }: ItemProps) {
  const label = useT()(icon.labelKey);
  const styles = useStyles();
  const colors = useColors();
  const slotStyle = useAnimatedStyle(() => ({ width: lerp(CENTER_SLOT, progress.get()) }));
  const dotStyle = useAnimatedStyle(() => {
    const diameter = lerp(CENTER_DOT, progress.get());
    return { top: lerp(CENTER_TOP, progress.get()), width: diameter, height: diameter };
  });
  const glyphStyle = useAnimatedStyle(() => ({
    transform: [{ scale: lerp(CENTER_ICON, progress.get()) / CENTER_ICON[0] }],
  }));
  return (
    <Animated.View style={slotStyle}>
      <TabButton
        tab={tab}
        label={label}
        testID={icon.testID}
        hitSlop={{ top: -CENTER_TOP[0] }}
        style={styles.slot}
      >
        <Animated.View
          testID="tab-center-dot"
          style={[styles.dot, tab.isSelected && styles.selectedDot, dotStyle]}
        >
          <Animated.View style={glyphStyle}>
            <Ionicons name={icon.active} size={CENTER_ICON[0]} color={colors.onPrimary} />
          </Animated.View>
        </Animated.View>
        <TabLabel text={label} isSelected={tab.isSelected} progress={progress} />
      </TabButton>
    </Animated.View>
  );
}

interface TabLabelProps {
  text: string;
  isSelected: boolean;
  progress: SharedValue<number>;
}

/** Gone when the bar is halfway collapsed; its room closes over the whole way. */
function TabLabel({ text, isSelected, progress }: TabLabelProps) {
  const styles = useStyles();
  const boxStyle = useAnimatedStyle(() => ({
    height: lerp(LABEL_HEIGHT, progress.get()),
    opacity: 1 - Math.min(1, 2 * progress.get()),
  }));
  return (
    <Animated.View style={[styles.labelBox, boxStyle]}>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={LABEL_SCALE}
        style={[styles.label, isSelected && styles.selectedLabel]}
      >
        {text}
      </Text>
    </Animated.View>
  );
}

const useStyles = makeStyles((colors) => ({
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', marginVertical: 6, borderRadius: 26 },
  labeled: { gap: 1, marginVertical: 5, borderRadius: 22 },
  selected: { backgroundColor: colors.selected },
  ring: { borderWidth: 2, borderColor: colors.primary },
  slot: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    // On one line with the labels beside it.
    paddingBottom: 9,
    borderRadius: 27,
    // The keyboard's focus stays within the bar, as around the other tabs.
    outlineOffset: -3,
  },
  dot: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CENTER_DOT[0] / 2,
    backgroundColor: colors.primary,
    boxShadow: `0 4px 10px ${colors.shadow}40`,
  },
  selectedDot: { borderWidth: 3, borderColor: colors.tabBar },
  labelBox: { maxWidth: '100%', justifyContent: 'center', overflow: 'hidden' },
  label: { fontSize: 11, fontWeight: '600', color: colors.textMuted },
  selectedLabel: { color: colors.text },
}));
