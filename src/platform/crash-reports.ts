import * as Sentry from '@sentry/react-native';

export interface CrashReportSettings {
  /** The address that takes the reports, with the project's public key. */
  dsn: string;
  environment: string;
  sendDefaultPii: boolean;
  tracesSampleRate: number;
}

/** From here on, errors that nobody catches are reported too. */
export function startCrashReports(settings: CrashReportSettings): void {
  Sentry.init(settings);
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  Sentry.captureException(error, extra && { extra });
}
