import { reportError, startCrashReports } from '#/platform/crash-reports';

import { withoutQueries } from './without-queries';

/** Where crash reports go. A build without it reports nothing. */
const dsn = process.env.EXPO_PUBLIC_SENTRY_DSN;

let started = false;

export function initMonitoring(): void {
  if (started || !dsn) return;
  started = true;
  startCrashReports({
    dsn,
    environment: 'production',
    sendDefaultPii: false,
    tracesSampleRate: 0,
    beforeSend: withoutQueries,
    beforeBreadcrumb: withoutQueries,
  });
}

/** Reports an unexpected error, with a few names and values that tell where it came from. */
export function captureError(error: unknown, extra?: Record<string, unknown>): void {
  if (started) reportError(error, extra);
}
