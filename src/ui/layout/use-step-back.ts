import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';

export interface Steps {
  /** How many steps of the screen lie before the shown one. */
  depth: number;
  /** Shows the step before. */
  onBack: () => void;
  /** For as long as there is no way back. */
  isHeld: boolean;
}

/** The system's way back leads through the steps of a screen, and out of it only from the first. */
export function useStepBack({ depth, onBack, isHeld }: Steps): void {
  const navigation = useNavigation();
  usePreventRemove(depth > 0 || isHeld, ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isBack) navigation.dispatch(action);
    else if (!isHeld) onBack();
  });
}
