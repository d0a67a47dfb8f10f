import * as Location from 'expo-location';

import { openLocationSettings } from './location-settings';

export interface Position {
  latitude: number;
  longitude: number;
}

/** "denied": only the system's or the browser's settings can change it. */
export type LocationPermission = 'granted' | 'undetermined' | 'denied';

/** Browsers on iPhones may say that they would ask, although people have just allowed it. */
let isAllowedByPage = false;

export async function locationPermission(): Promise<LocationPermission> {
  const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
  if (granted || (isAllowedByPage && status === Location.PermissionStatus.UNDETERMINED)) return 'granted';
  // A browser is said to ask again, but never does.
  const isFinal = !canAskAgain || !openLocationSettings;
  return status === Location.PermissionStatus.DENIED && isFinal ? 'denied' : 'undetermined';
}

/**
 * Shows the system's question, where it may still be asked. When the whole device's location is off, Android then asks
 * to turn it on: only here, or each look for the position would.
 */
export async function askForLocation(): Promise<boolean> {
  // A browser that is allowed to tell, but can't, says the status alone.
  const { status } = await Location.requestForegroundPermissionsAsync();
  const isAllowed = status === Location.PermissionStatus.GRANTED;
  isAllowedByPage = isAllowed && !(await Location.getForegroundPermissionsAsync()).granted;
  if (isAllowed) await Location.enableNetworkProviderAsync().catch(() => {});
  return isAllowed;
}

/** Where the device is now. May take long, or for ever. */
export async function currentPosition(): Promise<Position> {
  const { coords } = await Location.getCurrentPositionAsync({
    accuracy: Location.Accuracy.Balanced,
    mayShowUserSettingsDialog: false,
  });
  return { latitude: coords.latitude, longitude: coords.longitude };
}

/** Where the device is, to a few kilometres, or was not longer ago than that. May take long, or for ever. */
export async function roughPosition(maxAgeMs: number): Promise<Position> {
  const last = await Location.getLastKnownPositionAsync({ maxAge: maxAgeMs });
  if (last) return last.coords;
  // A browser would by itself be content with a position of any age.
  const options = { accuracy: Location.Accuracy.Low, maximumAge: maxAgeMs, mayShowUserSettingsDialog: false };
  return (await Location.getCurrentPositionAsync(options)).coords;
}

/** Names the place that lies there. Fails in browsers, which know no names. */
export async function placeAt(position: Position): Promise<{ city: string | null; region: string | null }> {
  const [place] = await Location.reverseGeocodeAsync(position);
  return { city: place?.city || place?.subregion || null, region: place?.region ?? null };
}
