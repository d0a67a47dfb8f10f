import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import { type CompanySettings, DEFAULT_COMPANY_SETTINGS, MyProfileDtoSchema } from './company-settings';

const placeOf = (companyId: string) => inRow<CompanySettings>(`company-settings:${companyId}`, 'settings');

export class SnapshotCompanySettingsRepository {
  private readonly settings: Snapshots;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get'>,
    store: SqliteRowStore,
  ) {
    this.settings = new Snapshots(store);
  }

  /** Null before the first sync. */
  async getLocal(companyId: string): Promise<CompanySettings | null> {
    const stored = await this.settings.read(placeOf(companyId));
    // An earlier version of the app may have stored fewer of them.
    return stored && { ...DEFAULT_COMPANY_SETTINGS, ...stored };
  }

  sync(companyId: string): Promise<CompanySettings> {
    return this.settings.sync(placeOf(companyId), async () =>
      MyProfileDtoSchema.parse(await this.http.get('/api/admin/me', { companyId, verify: true })),
    );
  }
}
