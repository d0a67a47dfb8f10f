export { CompanyModeLayout as default } from '#/features/shell/company-mode/company-mode-layout';
export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';
