import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { updateId } from 'expo-updates';

/** Differs between any two builds and over-the-air updates of the app, which often have the same version. */
export const buildId: string = updateId ?? `${nativeApplicationVersion} (${nativeBuildVersion})`;
