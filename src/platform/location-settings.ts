import { Linking } from 'react-native';

/** Opens where people can still allow the location after they refused it. */
export const openLocationSettings: (() => Promise<void>) | null = () => Linking.openSettings();

/** Calls back when the permission changes while the app shows. On phones that means leaving it. */
export function onLocationSettings(_listener: () => void): () => void {
  return () => {};
}
