import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { expandTabBar } from '#/ui/layout/collapse-on-scroll';
import { makeStyles } from '#/ui/theme/make-styles';

import { AvatarItem, CenterItem, IconItem } from './bar-items';
import { BAR_HEIGHT, BAR_PADDING, lerp, narrowBy, SIDE_INSET } from './bar-sizes';
import { CollapsingView, useCollapse } from './collapsing-view';
import { TAB_ICONS } from './tab-icons';
import { tabsOf, type TabsProps } from './tabs-of';

/** Drawn as the picture of the account that is acted as. */
const AVATAR_ROUTE = '(profile)';

interface AppTabBarProps extends TabsProps {
  labeled?: boolean;
}

/** The bar that floats over the bottom of the screen, and makes room while people scroll down. */
export function AppTabBar({ labeled = false, state, navigation, hiddenRoutes, center }: AppTabBarProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const windowWidth = useWindowDimensions().width;
  const collapse = useCollapse();

  const stack = state.routes[state.index]?.state;
  const screen = stack?.routes[stack.index ?? stack.routes.length - 1]?.name;
  const depth = stack?.routes.length;
  // Whoever comes to another screen sees the whole bar.
  useEffect(expandTabBar, [state.index, screen, depth]);

  const tabs = tabsOf({ state, navigation, hiddenRoutes }).filter(
    ({ name }) => name in TAB_ICONS || name === AVATAR_ROUTE,
  );
  const centerAt = tabs.findIndex(({ name }) => name === center);
  const count = centerAt < 0 ? tabs.length : tabs.length - 1;
  const narrowing = narrowBy(windowWidth, count, center !== undefined);

  const items = tabs.map((shown, at) => {
    const press = () => {
      expandTabBar();
      shown.press();
    };
    const tab = { ...shown, press };
    const icon = TAB_ICONS[tab.name];
    if (!icon) return <AvatarItem key={tab.name} tab={tab} />;
    const itemProps = { tab, icon, collapse };
    return at === centerAt ? (
      <CenterItem key={tab.name} {...itemProps} />
    ) : (
      <IconItem key={tab.name} {...itemProps} labeled={labeled} />
    );
  });
  return (
    <CollapsingView
      collapse={collapse}
      styleAt={sidesBy(narrowing)}
      testID="tab-bar-wrapper"
      style={[styles.wrapper, { bottom: Math.max(insets.bottom - 6, 10) }]}
    >
      <CollapsingView
        collapse={collapse}
        styleAt={heightAt}
        role="tablist"
        testID="tab-bar"
        style={styles.bar}
      >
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
      </CollapsingView>
    </CollapsingView>
  );
}

function sidesBy(narrowing: number) {
  return (progress: number) => {
    'worklet';
    const inset = SIDE_INSET + narrowing * progress;
    return { left: inset, right: inset };
  };
}

function heightAt(progress: number) {
  'worklet';
  return { height: lerp(BAR_HEIGHT, progress) };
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
