import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { useActiveAccountView } from '#/modules/accounts';
import { AccountAvatar } from '#/ui/kit/account-avatar';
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
import { type Collapse, CollapsingView } from './collapsing-view';
import type { TabIcon } from './tab-icons';
import { TabButton } from './tab-button';
import type { Tab } from './tabs-of';

interface ItemProps {
  tab: Tab;
  icon: TabIcon;
  collapse: Collapse;
}

/** Up to the bar's edges: a collapsed bar is hardly higher than a touch area must be. */
const TOUCH_MARGIN = { top: 6, bottom: 6 };

export function IconItem({ tab, icon, labeled, collapse }: ItemProps & { labeled: boolean }) {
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
      {labeled && <TabLabel text={label} isSelected={tab.isSelected} collapse={collapse} />}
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
export function CenterItem({ tab, icon, collapse }: ItemProps) {
  const label = useT()(icon.labelKey);
  const styles = useStyles();
  const colors = useColors();
  return (
    <CollapsingView collapse={collapse} styleAt={slotAt}>
      <TabButton
        tab={tab}
        label={label}
        testID={icon.testID}
        hitSlop={{ top: -CENTER_TOP[0] }}
        style={styles.slot}
      >
        <CollapsingView
          collapse={collapse}
          styleAt={dotAt}
          testID="tab-center-dot"
          style={[styles.dot, tab.isSelected && styles.selectedDot]}
        >
          <CollapsingView collapse={collapse} styleAt={glyphAt}>
            <Ionicons name={icon.active} size={CENTER_ICON[0]} color={colors.onPrimary} />
          </CollapsingView>
        </CollapsingView>
        <TabLabel text={label} isSelected={tab.isSelected} collapse={collapse} />
      </TabButton>
    </CollapsingView>
  );
}

function slotAt(progress: number) {
  'worklet';
  return { width: lerp(CENTER_SLOT, progress) };
}

function dotAt(progress: number) {
  'worklet';
  const diameter = lerp(CENTER_DOT, progress);
  return { top: lerp(CENTER_TOP, progress), width: diameter, height: diameter };
}

function glyphAt(progress: number) {
  'worklet';
  return { transform: [{ scale: lerp(CENTER_ICON, progress) / CENTER_ICON[0] }] };
}

interface TabLabelProps {
  text: string;
  isSelected: boolean;
  collapse: Collapse;
}

function TabLabel({ text, isSelected, collapse }: TabLabelProps) {
  const styles = useStyles();
  return (
    <CollapsingView collapse={collapse} styleAt={labelAt} style={styles.labelBox}>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={LABEL_SCALE}
        style={[styles.label, isSelected && styles.selectedLabel]}
      >
        {text}
      </Text>
    </CollapsingView>
  );
}

/** Gone when the bar is halfway collapsed; its room closes over the whole way. */
function labelAt(progress: number) {
  'worklet';
  return { height: lerp(LABEL_HEIGHT, progress), opacity: 1 - Math.min(1, 2 * progress) };
}

const useStyles = makeStyles((colors) => ({
  item: {
    flex: 1,
    // In the collapsed bar it is lower than a touch area must be, which `hitSlop` makes up for.
    minHeight: 0,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 6,
    borderRadius: 26,
  },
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
