import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { expandTabBar, useTabBarCollapseStore } from '#/ui/layout/collapse-on-scroll';
import { makeStyles } from '#/ui/theme/make-styles';

import { AvatarItem, CenterItem, IconItem } from './bar-items';
import { BAR_HEIGHT, BAR_PADDING, lerp, narrowBy, SIDE_INSET } from './bar-sizes';
import { TAB_ICONS } from './tab-icons';
import { tabsOf, type TabsProps } from './tabs-of';

/** Drawn as the picture of the account that is acted as. */
const AVATAR_ROUTE = '(profile)';

interface AppTabBarProps extends TabsProps {
  labeled?: boolean;
}

/** The bar that floats over the bottom of the screen, and makes room while people scroll down. */
export function AppTabBar({ labeled = false, ...props }: AppTabBarProps) {
  const { state, center } = props;
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const windowWidth = useWindowDimensions().width;
  const progress = useCollapseProgress();

  const stack = state.routes[state.index]?.state;
  const screen = stack?.routes[stack.index ?? stack.routes.length - 1]?.name;
  const depth = stack?.routes.length;
  // Whoever comes to another screen sees the whole bar.
  useEffect(expandTabBar, [state.index, screen, depth]);

  const tabs = tabsOf(props).filter(({ name }) => name in TAB_ICONS || name === AVATAR_ROUTE);
  const centerAt = tabs.findIndex(({ name }) => name === center);
  const count = centerAt < 0 ? tabs.length : tabs.length - 1;
  const narrowing = narrowBy(windowWidth, count, center !== undefined);

  const wrapperStyle = useAnimatedStyle(() => {
    const inset = SIDE_INSET + narrowing * progress.get();
    return { left: inset, right: inset };
  });
  const barStyle = useAnimatedStyle(() => ({ height: lerp(BAR_HEIGHT, progress.get()) }));

  const items = tabs.map((shown, at) => {
    const press = () => {
      expandTabBar();
      shown.press();
    };
    const tab = { ...shown, press };
    const icon = TAB_ICONS[tab.name];
    if (!icon) return <AvatarItem key={tab.name} tab={tab} />;
    const itemProps = { tab, icon, progress };
    return at === centerAt ? (
      <CenterItem key={tab.name} {...itemProps} />
    ) : (
      <IconItem key={tab.name} {...itemProps} labeled={labeled} />
    );
  });
  return (
    <Animated.View
      testID="tab-bar-wrapper"
      style={[styles.wrapper, { bottom: Math.max(insets.bottom - 6, 10) }, wrapperStyle]}
    >
      <Animated.View role="tablist" testID="tab-bar" style={[styles.bar, barStyle]}>
        {centerAt < 0 ? (
          items
        ) : (
          // Equal sides keep the button in the middle, however many tabs stand beside it.
          <>
            <View style={styles.side}>{items.slice(0, centerAt)}</View>
            {items[centerAt]}
            <View style={styles.side}>{items.slice(centerAt + 1)}</View>
          </>
        )}
      </Animated.View>
    </Animated.View>
  );
}

/** 0 while the bar is expanded, 1 while it is collapsed, and what lies between on the way. */
function useCollapseProgress() {
  const isCollapsed = useTabBarCollapseStore((state) => state.collapsed);
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(isCollapsed ? 1 : 0, { duration: isCollapsed ? 220 : 260, easing }));
  }, [isCollapsed, progress]);
  return progress;
}

function easing(time: number) {
  'worklet';
  // Browsers may date the first frame before the animation's start, which would make the bar jump the other way.
  return 1 - (1 - Math.max(0, time)) ** 3;
}

const useStyles = makeStyles((colors) => ({
  wrapper: { position: 'absolute', alignItems: 'center', pointerEvents: 'box-none' },
  bar: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    paddingHorizontal: BAR_PADDING,
    borderRadius: 32,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.tabBarBorder,
    backgroundColor: colors.tabBar,
    boxShadow: `0 4px 16px ${colors.shadow}1F`,
  },
  side: { flex: 1, flexDirection: 'row' },
}));
