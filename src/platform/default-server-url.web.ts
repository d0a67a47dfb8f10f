/** The demo server serves the built app itself; the development server stands beside it. */
export const defaultServerUrl = __DEV__ ? 'http://localhost:4400' : window.location.origin;
