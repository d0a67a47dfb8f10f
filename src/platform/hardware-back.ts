import { BackHandler } from 'react-native';

/** Android's own way back leads to `goBack` until the returned function is called. */
export function onHardwareBack(goBack: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    goBack();
    return true;
  });
  return () => subscription.remove();
}
