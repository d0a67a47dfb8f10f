import Constants from 'expo-constants';

/** Null when the build names none. */
export const appVersion: string | null = Constants.expoConfig?.version ?? null;
