import type { ConfigContext, ExpoConfig } from 'expo/config';

const { EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID, GOOGLE_SERVICES_FILE, PUSH_PROJECT_ID } = process.env;

/** Adds to app.json what depends on the build's settings. */
export default function appConfig({ config }: ConfigContext): ExpoConfig {
  const plugins = [...(config.plugins ?? [])];
  if (EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID) {
    // Google leads back to the app by this address.
    const iosUrlScheme = EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID.split('.').reverse().join('.');
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
  }
  return {
    ...(config as ExpoConfig),
    plugins,
    android: { ...config.android, googleServicesFile: GOOGLE_SERVICES_FILE },
    extra: { eas: { projectId: PUSH_PROJECT_ID } },
  };
}
