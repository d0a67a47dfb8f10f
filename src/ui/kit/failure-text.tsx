import { AppText } from './app-text';

/** What went wrong, read out as soon as it stands there. */
export function FailureText({ children, testID }: { children: string; testID?: string }) {
  return (
    <AppText variant="small" tone="danger" role="alert" aria-live="polite" testID={testID}>
      {children}
    </AppText>
  );
}
