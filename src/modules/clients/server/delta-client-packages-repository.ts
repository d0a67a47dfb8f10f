import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { HashSyncedLists } from '#/core/sync/hash-synced-lists';
import { oneFor } from '#/core/sync/one-for';
import { rowSchema } from '#/core/sync/row-schema';
import type { PackageAssignment } from '#/modules/clients/packages/package-assignment';
import {
  type ClientPackage,
  ClientPackageDtoSchema,
  type PackageTemplate,
  PackageTemplateDtoSchema,
  type PackageTemplateDraft,
  toPackageTemplateRequest,
} from '#/modules/clients/records/package-schemas';

import { StaffCollections } from '#/core/sync/staff-collections';

const PACKAGES = rowSchema(ClientPackageDtoSchema, ({ id }) => id);
const LISTS = { packageTemplates: z.array(PackageTemplateDtoSchema) };

/** The packages that clients hold, and the templates from which they get them. */
export class DeltaClientPackagesRepository {
  private readonly packages: StaffCollections<ClientPackage>;
  private readonly lists = new Map<string, HashSyncedLists<{ packageTemplates: PackageTemplate[] }>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post' | 'put' | 'delete'>,
    private readonly store: SqliteRowStore,
  ) {
    this.packages = new StaffCollections(http, store, '/api/admin/clients/packages/sync', PACKAGES);
  }

  getLocalPackages(companyId: string): Promise<ClientPackage[]> {
    return this.packagesOf(companyId).readLocal();
  }

  syncPackages(companyId: string): Promise<ClientPackage[]> {
    return this.packagesOf(companyId).sync();
  }

  packagesSyncedAt(companyId: string): Promise<string | null> {
    return this.packagesOf(companyId).lastSyncedAt();
  }

  /** Null before the first sync. */
  async getLocalTemplates(companyId: string): Promise<PackageTemplate[] | null> {
    const stored = await this.catalogLists(companyId).readLocal();
    return stored && (stored.packageTemplates ?? []);
  }

  /** None for those who may not read them. */
  async syncTemplates(companyId: string): Promise<PackageTemplate[]> {
    const { packageTemplates } = await this.catalogLists(companyId).sync(['packageTemplates']);
    return packageTemplates ?? [];
  }

  /** Without an id, a new one. */
  async saveTemplate(
    companyId: string,
    templateId: string | null,
    values: PackageTemplateDraft,
  ): Promise<void> {
    const body = toPackageTemplateRequest(values);
    await (templateId === null
      ? this.http.post('/api/admin/package-templates', body, { companyId })
      : this.http.put(apiPath`/api/admin/package-templates/${templateId}`, body, { companyId }));
  }

  async saveTemplateTranslation(
    companyId: string,
    templateId: string,
    language: string,
    name: string,
  ): Promise<void> {
    const path = apiPath`/api/admin/package-templates/${templateId}/translations/${language}`;
    await this.http.put(path, { name }, { companyId });
  }

  async deleteTemplate(companyId: string, templateId: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/package-templates/${templateId}`, { companyId }));
  }

  async assign(
    companyId: string,
    clientId: string,
    { templateId: packageTemplateId, startAt, endAt }: PackageAssignment,
  ): Promise<void> {
    const path = apiPath`/api/admin/clients/${clientId}/packages`;
    await this.http.post(path, { packageTemplateId, startAt, endAt }, { companyId });
  }

  async remove(companyId: string, clientId: string, packageId: string): Promise<void> {
    await this.http.delete(apiPath`/api/admin/clients/${clientId}/packages/${packageId}`, { companyId });
  }

  private packagesOf(companyId: string) {
    return this.packages.get(companyId, `client-packages:v1:${companyId}`);
  }

  private catalogLists(companyId: string) {
    return oneFor(
      this.lists,
      `clients:${companyId}:catalog-lists`,
      (name) =>
        new HashSyncedLists(this.store, name, LISTS, (body) =>
          this.http.post('/api/admin/catalog/sync', body, { companyId, reads: true }),
        ),
    );
  }
}
