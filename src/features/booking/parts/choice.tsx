import type { ComponentPropsWithRef } from 'react';
import { Pressable } from 'react-native';

interface ChoiceProps extends ComponentPropsWithRef<typeof Pressable> {
  isSelected: boolean;
}

/** A button that stands for one of several choices. Phones call the chosen one selected, browsers pressed. */
export function Choice({ isSelected, ...props }: ChoiceProps) {
  return (
    <Pressable {...props} role="button" aria-selected={isSelected} {...{ 'aria-pressed': isSelected }} />
  );
}
