import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';

export interface Steps {
  /** How many steps of the screen lie before the shown one. */
  depth: number;
  /** Shows the step before. Gives false when that only closed something within the shown one. */
  onBack: () => boolean | void;
  /** For as long as there is no way back. */
  isHeld: boolean;
}

export interface StepBack {
  /** What the screen's own back button does, except on the first step. */
  goBack: () => void;
  /** For leaving the screen from any step. */
  leave: (open: () => void) => void;
}

/** The system's way back leads through the steps of a screen, and out of it only from the first. */
export function useStepBack({ depth, onBack, isHeld }: Steps): StepBack {
  const navigation = useNavigation();
  usePreventRemove(depth > 0 || isHeld, ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isBack) navigation.dispatch(action);
    else if (!isHeld) onBack();
  });
  return { goBack: onBack, leave: (open) => open() };
}
