import type { ConfigContext, ExpoConfig } from 'expo/config';

/** Adds to app.json what depends on the build's settings. */
export default function appConfig({ config }: ConfigContext): ExpoConfig {
  const plugins = [...(config.plugins ?? [])];
  const googleClient = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
  if (googleClient) {
    // Google leads back to the app by this address.
    const iosUrlScheme = googleClient.split('.').reverse().join('.');
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
  }
  return {
    ...(config as ExpoConfig),
    plugins,
    android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE },
    extra: { eas: { projectId: process.env.PUSH_PROJECT_ID } },
  };
}
