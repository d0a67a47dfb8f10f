import type { ReactNode, Ref } from 'react';
import {
  Platform,
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

import { useIsClosed } from './form-area';
import { isStrayPress } from './stray-press';

export interface PressableProps extends Omit<PlatformPressableProps, 'children' | 'style'> {
  /** For one of several choices, or for what is on or off: whether it is. */
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/**
 * Everything that can be pressed. It answers the finger and the mouse, is 44 points wide and high unless its style
 * says otherwise (then `hitSlop` makes up for it), and can't be pressed by mistake for what stood there before it.
 */
export function Pressable({ role = 'button', selected, onPress, style, ...props }: PressableProps) {
  const styles = useStyles();
  const isClosed = useIsClosed() && isField(role);
  return (
    <PlatformPressable
      {...(selected !== undefined && stateOf(role, selected))}
      {...props}
      // VoiceOver knows no tabs.
      role={role === 'tab' && Platform.OS === 'ios' ? 'button' : role}
      onPress={(event) => {
        // A link must not be followed by the browser either.
        if (isStrayPress(event, props['aria-label'])) event.preventDefault();
        else if (!isClosed) onPress?.(event);
      }}
      style={({ pressed, hovered }) => [
        styles.base,
        hovered && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    />
  );
}

function isField(role: PressableProps['role']): boolean {
  return role === 'radio' || role === 'checkbox' || role === 'switch';
}

function stateOf(role: PressableProps['role'], selected: boolean) {
  if (isField(role)) return { 'aria-checked': selected };
  // Phones call a chosen button selected, browsers pressed.
  return { 'aria-selected': selected, ...(role === 'button' && { 'aria-pressed': selected }) };
}

const useStyles = makeStyles(({ selected }) => ({
  base: { minWidth: 44, minHeight: 44, borderRadius: radii.sm },
  // A veil over the background and beneath the content.
  hovered: { opacity: 0.9, boxShadow: `inset 0 0 0 999px ${selected}` },
  pressed: { opacity: 0.8, boxShadow: `inset 0 0 0 999px ${selected}` },
}));
