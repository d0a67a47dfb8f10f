import { LEDGER_API_BASE_URL, STAFF_API_BASE_URL } from '#/core/config';
import { SqliteRowStore } from '#/core/database/row-store';
import { sqliteHttpCache } from '#/core/http/http-cache';
import { HttpClient } from '#/core/http/http-client';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { decodeJwtPayload } from '#/core/sessions/jwt';
import { RightsRenewal } from '#/core/sessions/rights-renewal';
import { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';
import { TokenSignal } from '#/core/sessions/token-signal';
import { SyncEngine } from '#/core/sync/sync-engine';
import { bundledSnapshot } from '#/core/texts/bundled-snapshot';
import { HttpTranslationsRemote } from '#/core/texts/http-translations-remote';
import { useI18nStore } from '#/core/texts/i18n-store';
import { LanguagePreference } from '#/core/texts/language-preference';
import { SqliteTranslationsStore } from '#/core/texts/sqlite-translations-store';
import { TranslationsService } from '#/core/texts/translations-service';
import { buildId } from '#/platform/build-id';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { SecureStorage } from '#/platform/secure-storage';

/** The shared services that every module is built from. */
export type Infrastructure = ReturnType<typeof createInfrastructure>;

export function createInfrastructure(
  apiBaseUrl: string,
  ledgerBaseUrl: string = LEDGER_API_BASE_URL,
  staffBaseUrl: string = STAFF_API_BASE_URL ?? apiBaseUrl,
) {
  const sessionRepository = new SecureStoreSessionRepository(new SecureStorage(), apiBaseUrl);
  const appLanguage = () => useI18nStore.getState().language;
  const clientSessionRejected = new TokenSignal();
  const staffSessionRejected = new TokenSignal();
  const staffTokenRenewed = new TokenSignal();
  const httpClient = new HttpClient(
    apiBaseUrl,
    sessionRepository,
    appLanguage,
    (token) => clientSessionRejected.notify(token),
    { store: sqliteHttpCache, scope: () => `client:${identityOf(sessionRepository)}` },
  );
  const staffSessionRepository = new SecureStoreStaffSessionRepository(
    new SecureStorage(),
    apiBaseUrl,
    (token) => staffTokenRenewed.notify(token),
  );
  const rightsRenewal = new RightsRenewal(staffSessionRepository, staffSessionRejected);
  const staffClientOf = (baseUrl: string): StaffHttpClient =>
    new HttpClient(
      baseUrl,
      staffSessionRepository,
      appLanguage,
      (token) => staffSessionRejected.notify(token),
      {
        store: sqliteHttpCache,
        scope: (companyId) => `staff:${identityOf(staffSessionRepository, companyId)}`,
      },
      () => void rightsRenewal.renewAfterRefusal(),
    );
  return {
    apiBaseUrl,
    appLanguage,
    sessionRepository,
    clientSessionRejected,
    httpClient,
    staffSessionRepository,
    staffSessionRejected,
    staffTokenRenewed,
    rightsRenewal,
    staffHttpClient: staffClientOf(staffBaseUrl),
    ledgerHttpClient: staffClientOf(ledgerBaseUrl),
    ledgerBaseUrl,
    rowStore: new SqliteRowStore(buildId),
    translationsService: new TranslationsService(
      new SqliteTranslationsStore(),
      new HttpTranslationsRemote(httpClient),
      bundledSnapshot,
      new LanguagePreference(new AsyncStorageLocalStorage()),
    ),
    syncEngine: new SyncEngine(),
  };
}

/** Keeps the stored answers of one user, and of one company, apart from another's. */
function identityOf(
  repository: { getCurrentSession(): { accessToken: string } | null },
  companyId?: string,
): string {
  const claims = decodeJwtPayload(repository.getCurrentSession()?.accessToken ?? '');
  const known = [claims?.sub, companyId ?? claims?.companyId].filter((claim) => typeof claim === 'string');
  return known.join(':') || 'anon';
}
