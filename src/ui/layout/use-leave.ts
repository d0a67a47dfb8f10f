import { useNavigation, useRouter } from 'expo-router';

/** Goes back from a screen whose work is done, unless people have gone on to another one meanwhile. Tells whether. */
export function useLeave(): () => boolean {
  const router = useRouter();
  const navigation = useNavigation();
  return () => {
    const leaves = navigation.isFocused() && router.canGoBack();
    if (leaves) router.back();
    return leaves;
  };
}
