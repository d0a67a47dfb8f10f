import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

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
  useHeldScreen(isHeld);
  usePreventRemove(depth > 0 || isHeld, ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isBack) navigation.dispatch(action);
    else if (!isHeld) onBack();
  });
}

/** While it is held, the system's way back doesn't lead out of a screen. Its own still does. */
export function useHeldScreen(isHeld: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (!isHeld) return;
    // An iPhone would take the screen away before it hears that it can't, or one that holds it.
    const allowSwipe = (gestureEnabled: boolean) => {
      for (let at = navigation; at; at = at.getParent()) at.setOptions({ gestureEnabled });
    };
    allowSwipe(false);
    const backKey = BackHandler.addEventListener('hardwareBackPress', () => navigation.isFocused());
    return () => {
      allowSwipe(true);
      backKey.remove();
    };
  }, [isHeld, navigation]);
}
