export { TabStackLayout as default } from '#/features/shell/personal-mode/tab-stack-layout';
export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';

/** Each tab's own first screen lies beneath whatever a link opens in it. */
export const unstable_settings = {
  home: { anchor: 'index' },
  discover: { anchor: 'discover' },
  citas: { anchor: 'citas' },
  profile: { anchor: 'profile' },
};
