import type { AlertPreference, AlertPreferenceChange, AlertPreferencesRepository } from './types';

export class ChangeAlertPreferenceUseCase {
  constructor(private readonly preferences: AlertPreferencesRepository) {}

  execute(scope: string, change: AlertPreferenceChange): Promise<AlertPreference[]> {
    return this.preferences.save(scope, change);
  }
}
