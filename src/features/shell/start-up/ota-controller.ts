export interface OtaUpdates {
  isEnabled: boolean;
  checkForUpdate(): Promise<{ isAvailable: boolean }>;
  fetchUpdate(): Promise<{ isNew: boolean }>;
  reload(): Promise<void>;
}

export type OtaResult = 'disabled' | 'busy' | 'reloading' | 'up-to-date' | 'downloaded' | 'error';

/** Whoever only fetched a photo or a code meanwhile is in the middle of a form, which a restart would lose. */
const RESTART_AFTER_MS = 10 * 60 * 1000;

/** Fetches an update on a return to the app, and starts it on a later one after a long time away. */
export function createOtaController(updates: OtaUpdates, onError: (error: unknown) => void = () => {}) {
  let isDownloaded = false;
  let isBusy = false;

  async function step(awayMs: number): Promise<OtaResult> {
    if (isDownloaded && awayMs >= RESTART_AFTER_MS) {
      await updates.reload();
      return 'reloading';
    }
    const { isAvailable } = await updates.checkForUpdate();
    if (!isAvailable) return 'up-to-date';
    const { isNew } = await updates.fetchUpdate();
    isDownloaded ||= isNew;
    return isNew ? 'downloaded' : 'up-to-date';
  }

  return {
    async onForeground(awayMs: number): Promise<OtaResult> {
      if (!updates.isEnabled) return 'disabled';
      if (isBusy) return 'busy';
      isBusy = true;
      try {
        return await step(awayMs);
      } catch (error) {
        onError(error);
        return 'error';
      } finally {
        isBusy = false;
      }
    },
  };
}
