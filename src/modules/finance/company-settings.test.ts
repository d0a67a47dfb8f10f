/*
 * Checks how the company's settings get from the server's profile to the row store and back,
 * through the use cases of the finance module with a mocked `get`. The tests share one row store,
 * so each works with a company id of its own: 'spa' or 'salon'.
 */
import { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';

import { companyLanguages, DEFAULT_COMPANY_SETTINGS } from './company-settings';
import { createFinanceModule } from './create-finance-module';

const get = jest.fn();
const rowStore = new SqliteRowStore();
const { getLocalCompanySettingsUseCase, syncCompanySettingsUseCase } = createFinanceModule({
  staffHttpClient: { get } as unknown as StaffHttpClient,
  ledgerHttpClient: {} as StaffHttpClient,
  rowStore,
});

test('settings are kept as the company has them; an answer without a currency leaves them', async () => {
  expect(await getLocalCompanySettingsUseCase.execute('spa')).toBeNull();
  // 'none' is no known number format; the schema catches it and falls back to the default instead
  // of refusing the whole profile.
  get.mockResolvedValueOnce({ name: 'Ana', companyCurrency: 'EUR', companyNumberFormat: 'none' });
  const settings = { ...DEFAULT_COMPANY_SETTINGS, userName: 'Ana', currency: 'EUR' };
  expect(await syncCompanySettingsUseCase.execute('spa')).toEqual(settings);
  expect(settings).toMatchObject({ numberFormat: 'dot_thousands', requiresCashRegister: true });

  // The currency is the one field without a default or a fallback, so parsing fails, and the
  // settings of the sync before must survive.
  get.mockResolvedValueOnce({ name: 'Bea' });
  await expect(syncCompanySettingsUseCase.execute('spa')).rejects.toThrow('companyCurrency');
  expect(await getLocalCompanySettingsUseCase.execute('spa')).toEqual(settings);
});

test('what an earlier version of the app did not store has its default', async () => {
  await rowStore.apply('company-settings:salon', [['settings', '{"currency":"EUR"}']], [], 't1');
  const settings = await getLocalCompanySettingsUseCase.execute('salon');
  expect(settings).toEqual({ ...DEFAULT_COMPANY_SETTINGS, currency: 'EUR' });
});

test('the company’s own language comes first, and once', () => {
  const languages = { defaultLanguage: 'es', supportedLanguages: ['en', 'es', 'fr'] };
  expect(companyLanguages(languages)).toEqual({ base: 'es', all: ['es', 'en', 'fr'] });
});
