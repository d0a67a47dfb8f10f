import { atMost } from '#/core/at-most';
import { captureError } from '#/core/monitoring';
import { deviceLocale } from '#/platform/device-locale';

import type { bundledSnapshot } from './bundled-snapshot';
import { applyDelta, type CatalogueSnapshot } from './dictionary';
import type { HttpTranslationsRemote } from './http-translations-remote';
import { type Language, pickLanguage } from './language';
import type { LanguagePreference } from './language-preference';
import type { SqliteTranslationsStore } from './sqlite-translations-store';

/** Longer than a slow phone needs. */
const MAX_READ_MS = 3000;

/** Keeps the catalogue that came with the app up to date, and the chosen language. */
export class TranslationsService {
  constructor(
    private readonly store: SqliteTranslationsStore,
    private readonly remote: HttpTranslationsRemote,
    private readonly shippedSnapshot: typeof bundledSnapshot,
    private readonly preference: LanguagePreference,
    private readonly locale = deviceLocale,
  ) {}

  /** What the app starts with: its own catalogue, with what the server has changed since. */
  async load(): Promise<CatalogueSnapshot & { language: Language }> {
    const [stored, saved] = await Promise.all([
      atMost(MAX_READ_MS, this.store.read()),
      this.preference.get(),
    ]);
    const language = pickLanguage(saved, this.locale());
    const shipped = this.shippedSnapshot();
    // The database doesn't answer.
    if (stored === undefined) return { language, ...shipped };
    if (!stored || isLater(shipped.syncedAt, stored.syncedAt)) {
      // A full phone keeps what it has stored, and the next start tries again.
      await this.store.startOver(shipped.syncedAt).catch(captureError);
      return { language, ...shipped };
    }
    const { changed, removedIds, syncedAt } = stored;
    return { language, dictionary: applyDelta(shipped.dictionary, changed, removedIds), syncedAt };
  }

  /** Fetches and stores what changed since. When nothing did, the dictionary stays the same object. */
  async sync({ dictionary, syncedAt }: CatalogueSnapshot): Promise<CatalogueSnapshot & { changed: boolean }> {
    const delta = await this.remote.sync(syncedAt);
    await this.store.add(delta, syncedAt);
    const changed = Object.keys(delta.changed).length > 0 || delta.removedIds.length > 0;
    return {
      dictionary: changed ? applyDelta(dictionary, delta.changed, delta.removedIds) : dictionary,
      syncedAt: delta.syncedAt,
      changed,
    };
  }

  saveLanguage(language: Language): Promise<void> {
    return this.preference.save(language);
  }
}

/** False also when one of the instants can't be read. */
function isLater(instant: string, than: string): boolean {
  return milliseconds(instant) > milliseconds(than);
}

function milliseconds(instant: string): number {
  // Not every engine reads more than three fraction digits.
  return Date.parse(instant.replace(/(\.\d{3})\d+/, '$1'));
}
