/*
 * Builds one repository for clients and one for staff over the same row store, and gives each to
 * the same three use cases: read the stored list, sync it, change one switch. What differs between
 * the audiences thus stays inside the repositories.
 */
import type { Infrastructure } from '#/core/infrastructure';

import { ChangeAlertPreferenceUseCase } from './change-alert-preference-use-case';
import { SnapshotClientAlertPreferencesRepository } from './snapshot-client-alert-preferences-repository';
import { SnapshotStaffAlertPreferencesRepository } from './snapshot-staff-alert-preferences-repository';
import { GetLocalAlertPreferencesUseCase, SyncAlertPreferencesUseCase } from './use-cases';

export function createAlertPreferencesModule({
  httpClient,
  staffHttpClient,
  rowStore,
  appLanguage,
}: Pick<Infrastructure, 'httpClient' | 'staffHttpClient' | 'rowStore' | 'appLanguage'>) {
  const client = new SnapshotClientAlertPreferencesRepository(httpClient, rowStore);
  // The language is passed as a function, so it is asked for at each request and not fixed when
  // the module is built.
  const staff = new SnapshotStaffAlertPreferencesRepository(staffHttpClient, rowStore, appLanguage);
  return {
    getLocalClientAlertPreferencesUseCase: new GetLocalAlertPreferencesUseCase(client),
    syncClientAlertPreferencesUseCase: new SyncAlertPreferencesUseCase(client),
    changeClientAlertPreferenceUseCase: new ChangeAlertPreferenceUseCase(client),
    getLocalStaffAlertPreferencesUseCase: new GetLocalAlertPreferencesUseCase(staff),
    syncStaffAlertPreferencesUseCase: new SyncAlertPreferencesUseCase(staff),
    changeStaffAlertPreferenceUseCase: new ChangeAlertPreferenceUseCase(staff),
  };
}
