import { Pressable, type PressableProps } from '#/ui/kit/pressable';

interface ChoiceProps extends PressableProps {
  isSelected: boolean;
}

/** A button that stands for one of several choices. Phones call the chosen one selected, browsers pressed. */
export function Choice({ isSelected, ...props }: ChoiceProps) {
  return <Pressable {...props} aria-selected={isSelected} {...{ 'aria-pressed': isSelected }} />;
}
