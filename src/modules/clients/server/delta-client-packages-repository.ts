import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { rowSchema } from '#/core/sync/row-schema';
import { StaffCollections } from '#/core/sync/staff-collections';
import { StaffLists } from '#/core/sync/staff-lists';
import type { PackageAssignment } from '#/modules/clients/packages/package-assignment';
import {
  type ClientPackage,
  ClientPackageDtoSchema,
  type PackageTemplate,
  PackageTemplateDtoSchema,
  type PackageTemplateDraft,
  toPackageTemplateRequest,
} from '#/modules/clients/records/package-schemas';

const PACKAGES = rowSchema(ClientPackageDtoSchema, ({ id }) => id);
const LISTS = { packageTemplates: z.array(PackageTemplateDtoSchema) };

/** The packages that clients hold, and the templates from which they get them. */
export class DeltaClientPackagesRepository {
  private readonly packages: StaffCollections<ClientPackage>;
  private readonly lists: StaffLists<{ packageTemplates: PackageTemplate[] }>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post' | 'put' | 'delete'>,
    store: SqliteRowStore,
  ) {
    this.packages = new StaffCollections(http, store, '/api/admin/clients/packages/sync', PACKAGES);
    this.lists = new StaffLists(http, store, LISTS);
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
    const stored = await this.catalogLists(companyId).readLocal(['packageTemplates']);
    return stored && (stored.packageTemplates ?? []);
  }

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
    const path = apiPath`/api/admin/clients/${clientId}/packages/${packageId}`;
    await orGone(this.http.delete(path, { companyId }));
  }

  private packagesOf(companyId: string) {
    return this.packages.get(companyId, `client-packages:v1:${companyId}`);
  }

  private catalogLists(companyId: string) {
    return this.lists.get(companyId, `clients:${companyId}:catalog-lists`);
  }
}
