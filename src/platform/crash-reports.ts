import * as Sentry from '@sentry/react-native';

export interface CrashReportSettings {
  /** The address that takes the reports, with the project's public key. */
  dsn: string;
  environment: string;
  sendDefaultPii: boolean;
  tracesSampleRate: number;
  /** Gives the report as it is to be sent. */
  beforeSend: <Report>(report: Report) => Report;
  /** The same for each step that led there. A crash of the phone's own code sends them without asking again. */
  beforeBreadcrumb: <Step>(step: Step) => Step;
}

/** From here on, errors that nobody catches are reported too. */
export function startCrashReports(settings: CrashReportSettings): void {
  // An iPhone's own notes of requests pass by `beforeBreadcrumb`, and tell nothing that the app's don't.
  const onPhones = { ...settings, enableNetworkBreadcrumbs: false };
  Sentry.init(onPhones);
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  Sentry.captureException(error, extra && { extra });
}
