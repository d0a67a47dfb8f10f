export { AgendaDayScreen as default } from '#/features/agenda/day/agenda-day-screen';
// It is drawn ahead: if that fails, the home stays.
export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';
