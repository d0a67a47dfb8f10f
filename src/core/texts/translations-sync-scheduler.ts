import { AppState } from 'react-native';

import { useI18nStore } from './i18n-store';
import type { TranslationsService } from './translations-service';

const TRANSLATIONS_SYNC_INTERVAL_MS = 15 * 60 * 1000;

export class TranslationsSyncScheduler {
  private running: Promise<void> | null = null;
  private lastSuccessAt = -Infinity;

  constructor(
    private readonly service: Pick<TranslationsService, 'sync'>,
    private readonly minIntervalMs = TRANSLATIONS_SYNC_INTERVAL_MS,
    private readonly now = Date.now,
  ) {}

  /** Syncs now and whenever the app comes back to the foreground, until the returned function is called. */
  start(): () => void {
    void this.syncIfDue();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void this.syncIfDue();
    });
    return () => subscription.remove();
  }

  /** Never fails: the texts at hand serve on, and the next call tries again. */
  syncIfDue(): Promise<void> {
    if (!this.running && this.now() - this.lastSuccessAt < this.minIntervalMs) return Promise.resolve();
    this.running ??= this.sync()
      .catch(() => {})
      .finally(() => {
        this.running = null;
      });
    return this.running;
  }

  private async sync(): Promise<void> {
    const { dictionary, syncedAt, changed } = await this.service.sync(useI18nStore.getState());
    this.lastSuccessAt = this.now();
    if (changed) useI18nStore.getState().setDictionary(dictionary, syncedAt);
    else useI18nStore.setState({ syncedAt });
  }
}
