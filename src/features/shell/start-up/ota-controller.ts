export interface OtaUpdates {
  isEnabled: boolean;
  checkForUpdate(): Promise<{ isAvailable: boolean }>;
  fetchUpdate(): Promise<{ isNew: boolean }>;
  reload(): Promise<void>;
}

export type OtaResult = 'disabled' | 'busy' | 'reloading' | 'up-to-date' | 'downloaded' | 'error';

/** Fetches an update on one return to the app and starts it on the next, so that nobody is thrown out while working. */
export function createOtaController(updates: OtaUpdates, onError: (error: unknown) => void = () => {}) {
  let isDownloaded = false;
  let isBusy = false;

  async function step(): Promise<OtaResult> {
    if (isDownloaded) {
      await updates.reload();
      return 'reloading';
    }
    const { isAvailable } = await updates.checkForUpdate();
    if (!isAvailable) return 'up-to-date';
    const { isNew } = await updates.fetchUpdate();
    isDownloaded = isNew;
    return isNew ? 'downloaded' : 'up-to-date';
  }

  return {
    async onForeground(): Promise<OtaResult> {
      if (!updates.isEnabled) return 'disabled';
      if (isBusy) return 'busy';
      isBusy = true;
      try {
        return await step();
      } catch (error) {
        onError(error);
        return 'error';
      } finally {
        isBusy = false;
      }
    },
  };
}
