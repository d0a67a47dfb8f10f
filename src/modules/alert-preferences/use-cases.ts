/*
 * Passes a scope on to the repository, either for the list kept on the device, which may be null,
 * or for a newly synced one.
 */
import type { AlertPreference, AlertPreferencesRepository } from './types';

export class GetLocalAlertPreferencesUseCase {
  constructor(private readonly preferences: AlertPreferencesRepository) {}

  execute(scope: string): Promise<AlertPreference[] | null> {
    return this.preferences.getLocal(scope);
  }
}

export class SyncAlertPreferencesUseCase {
  constructor(private readonly preferences: AlertPreferencesRepository) {}

  execute(scope: string): Promise<AlertPreference[]> {
    return this.preferences.sync(scope);
  }
}
