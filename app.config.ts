import type { ConfigContext, ExpoConfig } from 'expo/config';

import app from './app.json';

/** Adds to app.json what depends on the build's settings. */
export default function appConfig({ config }: ConfigContext): ExpoConfig {
  const plugins = [...(config.plugins ?? [])];
  const googleClient = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
  if (googleClient) {
    // Google leads back to the app by this address.
    const iosUrlScheme = googleClient.split('.').reverse().join('.');
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
  }
  const buildNumber = process.env.BUILD_NUMBER || '1';
  const shareBaseUrl = process.env.EXPO_PUBLIC_SHARE_BASE_URL;
  const sharedPosts = shareBaseUrl ? new URL(`${shareBaseUrl.replace(/\/+$/, '')}/p/`) : null;
  return {
    ...(config as ExpoConfig),
    plugins,
    updates: { ...config.updates, url: process.env.UPDATES_URL || undefined },
    ios: {
      ...config.ios,
      buildNumber,
      // Which of the host's addresses open the app, the host itself says.
      associatedDomains: sharedPosts ? [`applinks:${sharedPosts.hostname}`] : undefined,
      // What people read whose language the app doesn't speak.
      infoPlist: { ...config.ios?.infoPlist, ...app.expo.locales.es.ios },
    },
    android: {
      ...config.android,
      versionCode: Number(buildNumber),
      intentFilters: sharedPosts ? [linksBeneath(sharedPosts)] : undefined,
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    },
    extra: { eas: { projectId: process.env.PUSH_PROJECT_ID } },
  };
}

function linksBeneath({ hostname, pathname }: URL) {
  return {
    action: 'VIEW',
    category: ['BROWSABLE', 'DEFAULT'],
    data: { scheme: 'https', host: hostname, pathPrefix: pathname },
    autoVerify: true,
  };
}
