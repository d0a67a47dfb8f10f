import { useNavigation, useRouter } from 'expo-router';

/** Goes back from a screen whose work is done, unless people have gone on to another one meanwhile. */
export function useLeave(): () => void {
  const router = useRouter();
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused() && router.canGoBack()) router.back();
  };
}
