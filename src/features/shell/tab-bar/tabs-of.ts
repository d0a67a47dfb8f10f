import type { BottomTabBarProps } from 'expo-router/js-tabs';

export interface TabsProps extends Pick<BottomTabBarProps, 'state' | 'navigation'> {
  hiddenRoutes?: readonly string[];
  /** The route that stands out from the others. */
  center?: string;
}

export interface Tab {
  name: string;
  isSelected: boolean;
  press: () => void;
}

/** The tabs of a navigator that may be shown, in its order. */
export function tabsOf({ state, navigation, hiddenRoutes = [] }: TabsProps): Tab[] {
  return state.routes
    .map(({ key, name }, index) => {
      const isSelected = index === state.index;
      return {
        name,
        isSelected,
        press: () => {
          // The stack of a selected tab listens, too: it goes back to its first screen.
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!isSelected && !event.defaultPrevented) navigation.navigate(name);
        },
      };
    })
    .filter(({ name }) => !hiddenRoutes.includes(name));
}
