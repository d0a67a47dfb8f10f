import { useNavigation, useRouter } from 'expo-router';
import { useRef } from 'react';

import { useReturnToScreen } from './use-return-to-screen';

/**
 * Goes back from a screen whose work is done, or on to wherever `goOn` leads. If people have gone on to another one
 * meanwhile, it waits until they return. Tells whether it went at once.
 */
export function useLeave(goOn?: () => void): () => boolean {
  const router = useRouter();
  const navigation = useNavigation();
  const isWaiting = useRef(false);
  const leave = () => {
    const isFocused = navigation.isFocused();
    isWaiting.current = !isFocused;
    const leaves = isFocused && (goOn !== undefined || router.canGoBack());
    if (leaves) (goOn ?? router.back)();
    return leaves;
  };
  useReturnToScreen(() => isWaiting.current && leave());
  return leave;
}
