export { AgendaDayScreen as default } from '#/features/staff/agenda/day/agenda-day-screen';
export { AheadErrorFallback as ErrorBoundary } from '#/features/shell/ahead-error-fallback';
