import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { LABEL_SCALE } from './bar-sizes';
import { TAB_ICONS } from './tab-icons';
import { TabButton } from './tab-button';
import { type Tab, tabsOf, type TabsProps } from './tabs-of';

interface AppTabRailProps extends TabsProps {
  slim?: boolean;
}

/** The tabs at the side of windows that have room for it. */
export function AppTabRail({ slim = false, state, navigation, hiddenRoutes, center }: AppTabRailProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  return (
    <View
      role="tablist"
      testID="app-tab-rail"
      style={[styles.rail, { width: insets.left + (slim ? 84 : 104), paddingLeft: insets.left }]}
    >
      {/* A phone on its side is too low for all tabs. */}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.tabs,
          { paddingTop: Math.max(insets.top, 20) + 12, paddingBottom: Math.max(insets.bottom, 16) },
        ]}
      >
        {tabsOf({ state, navigation, hiddenRoutes }).map((tab) => (
          <RailItem key={tab.name} tab={tab} isCenter={tab.name === center} slim={slim} />
        ))}
      </ScrollView>
    </View>
  );
}

function RailItem({ tab, isCenter, slim }: { tab: Tab; isCenter: boolean; slim: boolean }) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const icon = TAB_ICONS[tab.name];
  if (!icon) return null;
  const { isSelected } = tab;
  const isFilled = isCenter && isSelected;
  return (
    <TabButton
      tab={tab}
      label={t(icon.labelKey)}
      testID={icon.testID}
      style={[
        styles.tab,
        { width: slim ? 68 : 80 },
        isCenter && styles.center,
        isSelected && (isCenter ? styles.selectedCenter : styles.selected),
      ]}
    >
      <Ionicons
        name={isSelected ? icon.active : icon.idle}
        size={26}
        color={isFilled ? colors.onPrimary : colors.text}
      />
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={slim ? 1 : LABEL_SCALE}
        style={[styles.label, (isSelected || isCenter) && styles.strong, isFilled && styles.onPrimary]}
      >
        {t(icon.labelKey)}
      </Text>
    </TabButton>
  );
}

const useStyles = makeStyles((colors) => ({
  rail: {
    backgroundColor: colors.surfaceMuted,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: colors.border,
  },
  tabs: { alignItems: 'center', gap: spacing.sm },
  tab: { alignItems: 'center', gap: 3, paddingVertical: 10, borderRadius: radii.lg },
  selected: { backgroundColor: colors.selected },
  center: { backgroundColor: colors.surfaceAlt },
  selectedCenter: { backgroundColor: colors.primary },
  label: { fontSize: 12, fontWeight: '600', color: colors.textMuted },
  strong: { color: colors.text },
  onPrimary: { color: colors.onPrimary },
}));
