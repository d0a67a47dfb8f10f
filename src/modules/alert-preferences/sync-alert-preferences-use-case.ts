/*
 * Gets the list of one scope from the server by way of the repository.
 */
import type { AlertPreference, AlertPreferencesRepository } from './types';

export class SyncAlertPreferencesUseCase {
  constructor(private readonly preferences: AlertPreferencesRepository) {}

  execute(scope: string): Promise<AlertPreference[]> {
    return this.preferences.sync(scope);
  }
}
