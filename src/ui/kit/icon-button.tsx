import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { Pressable } from './pressable';

const TOUCH_SIZE = 44;

interface IconButtonProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  onPress: () => void;
  size?: number;
  color?: string;
  disabled?: boolean;
  /** For what is on or off: whether it is. */
  selected?: boolean;
  testID?: string;
}

/** An icon that is pressed. It takes as much room as the icon itself; the touch area reaches beyond. */
export function IconButton({ icon, label, size = 24, color, disabled = false, ...rest }: IconButtonProps) {
  const colors = useColors();
  return (
    <Pressable
      {...rest}
      aria-label={label}
      disabled={disabled}
      style={[styles.button, { margin: (size - TOUCH_SIZE) / 2 }, disabled && styles.disabled]}
    >
      <Ionicons name={icon} size={size} color={color ?? colors.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  disabled: { opacity: 0.4 },
});
