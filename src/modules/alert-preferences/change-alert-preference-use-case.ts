/*
 * Sends one change to the repository and gives back the list that results, taken from the save or,
 * without its answer, from a new sync.
 */
import { settleWrite } from '#/core/query/settle-write';

import { applyChange } from './rules';
import type { AlertPreference, AlertPreferenceChange, AlertPreferencesRepository } from './types';

export class ChangeAlertPreferenceUseCase {
  constructor(private readonly preferences: AlertPreferencesRepository) {}

  async execute(scope: string, change: AlertPreferenceChange): Promise<AlertPreference[]> {
    let held!: AlertPreference[];
    const saved = await settleWrite({
      send: () => this.preferences.save(scope, change),
      isDone: async () => {
        held = await this.preferences.sync(scope);
        // Laying the change over the list again alters nothing once the server holds it.
        return JSON.stringify(applyChange(held, change)) === JSON.stringify(held);
      },
    });
    return saved ?? held;
  }
}
