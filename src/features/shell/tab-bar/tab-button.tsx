import { Pressable, type PressableProps } from '#/ui/kit/pressable';

import type { Tab } from './tabs-of';

interface TabButtonProps extends Pick<PressableProps, 'testID' | 'hitSlop' | 'style' | 'children'> {
  tab: Tab;
  label: string;
}

export function TabButton({ tab, label, ...rest }: TabButtonProps) {
  return <Pressable role="tab" aria-label={label} selected={tab.isSelected} onPress={tab.press} {...rest} />;
}
