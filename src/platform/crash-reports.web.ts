import type { CrashReportSettings } from './crash-reports';

export type { CrashReportSettings };

/*
 * The client is 700 kB of code, so it is a file of its own, fetched once the reports start. Blockers often refuse
 * it: then there are no reports.
 */
let client: Promise<typeof import('@sentry/browser') | null> | undefined;

export function startCrashReports(settings: CrashReportSettings): void {
  client = import('@sentry/browser').then(
    (sentry) => {
      // What people press is often called after a client: no step tells of it.
      const steps = sentry.breadcrumbsIntegration({ dom: false });
      sentry.init({ ...settings, integrations: [steps] });
      return sentry;
    },
    () => null,
  );
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  void client?.then((sentry) => sentry?.captureException(error, extra && { extra }));
}
