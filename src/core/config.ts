import { defaultServerUrl } from '#/platform/default-server-url';

/** Without a slash at its end: what follows it begins with one. */
function addressOf(setting: string | undefined, otherwise: string = defaultServerUrl): string {
  return (setting || otherwise).replace(/\/+$/, '');
}

/*
 * The build's settings. The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so they are written
 * out in full. Without any, the app is one for the demo server.
 */
export const API_BASE_URL: string = addressOf(process.env.EXPO_PUBLIC_API_BASE_URL);
export const LEDGER_API_BASE_URL: string = process.env.EXPO_PUBLIC_LEDGER_API_BASE_URL || API_BASE_URL;
/** Unset: the staff API is on the API's own address. */
export const STAFF_API_BASE_URL: string | null = process.env.EXPO_PUBLIC_STAFF_API_BASE_URL || null;
export const GOOGLE_WEB_CLIENT_ID: string = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '';
export const GOOGLE_IOS_CLIENT_ID: string = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '';
export const SHARE_BASE_URL: string = addressOf(process.env.EXPO_PUBLIC_SHARE_BASE_URL);
export const LEGAL_BASE_URL: string = addressOf(process.env.EXPO_PUBLIC_LEGAL_BASE_URL);
/** The app's own place on the web, which its map page is said to come from. */
export const MAP_BASE_URL: string = addressOf(process.env.EXPO_PUBLIC_MAP_BASE_URL);
/** The demo server has a map of its own, which needs no internet. */
const demoMap = process.env.EXPO_PUBLIC_API_BASE_URL ? null : `${defaultServerUrl}/map`;
export const MAP_LIBRARY_URL: string = addressOf(
  process.env.EXPO_PUBLIC_MAP_LIBRARY_URL,
  demoMap ? `${demoMap}/leaflet` : 'https://unpkg.com/leaflet@1.9.4/dist',
);
export const MAP_TILES_URL: string = addressOf(
  process.env.EXPO_PUBLIC_MAP_TILES_URL,
  demoMap ? `${demoMap}/tiles` : 'https://tile.openstreetmap.org',
);
