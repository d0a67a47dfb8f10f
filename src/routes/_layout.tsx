export { RootLayout as default } from '#/features/shell/root-layout';
export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';
