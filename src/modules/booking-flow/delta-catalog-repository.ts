import type { CollectionChange, SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { readRows } from '#/core/sync/read-rows';
import { SyncRuns } from '#/core/sync/sync-runs';

import {
  type CatalogCategory,
  type CatalogEmployee,
  type CatalogPricing,
  type CatalogService,
  CatalogSyncDtoSchema,
  type ServiceCatalog,
} from './catalog-schemas';

/** Mirrors the bookable catalog of each company. The watermark of the services stands for the whole catalog. */
export class DeltaCatalogRepository {
  private readonly runs = new Map<string, SyncRuns<void, ServiceCatalog>>();

  constructor(
    private readonly http: Pick<HttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** Null before the first sync. */
  async getLocal(companyId: string): Promise<ServiceCatalog | null> {
    const { categories, services, employees, pricing } = await this.read(companyId);
    if (services.start.since === null) return null;
    return toCatalog(categories.rows, services.rows, employees.rows, pricing.rows[0]);
  }

  sync(companyId: string): Promise<ServiceCatalog> {
    const runs = this.runs.get(companyId) ?? new SyncRuns(() => this.doSync(companyId));
    this.runs.set(companyId, runs);
    return runs.run();
  }

  private async doSync(companyId: string): Promise<ServiceCatalog> {
    const { categories, services, employees, pricing } = await this.read(companyId);
    const [storedPricing] = pricing.rows;
    const answer = CatalogSyncDtoSchema.parse(
      await this.http.post(
        '/api/services/catalog/sync',
        {
          since: services.start.since,
          knownCategoryIds: idsOf(categories.rows),
          knownServiceIds: idsOf(services.rows),
          knownEmployeeIds: idsOf(employees.rows),
          pricingHash: storedPricing?.hash ?? null,
        },
        { params: { companyId }, reads: true },
      ),
    );

    const { syncedAt } = answer;
    const changes: CollectionChange[] = [
      { ...categories, ...toRows(answer.categories), syncedAt },
      { ...services, ...toRows(answer.services), syncedAt },
      { ...employees, ...toRows(answer.employees), syncedAt },
    ];
    if (answer.pricing) {
      const upserts = [['pricing', JSON.stringify(answer.pricing)] as const];
      changes.push({ ...pricing, upserts, removedIds: [], syncedAt });
    }
    await this.store.applyAll(changes);

    return toCatalog(
      merge(categories.rows, answer.categories),
      merge(services.rows, answer.services),
      merge(employees.rows, answer.employees),
      answer.pricing ?? storedPricing,
    );
  }

  private async read(companyId: string) {
    const part = async <Row>(name: string) => {
      const collection = `catalog:${companyId}:${name}`;
      return { collection, ...(await readRows<Row>(this.store, collection)) };
    };
    const [categories, services, employees, pricing] = await Promise.all([
      part<CatalogCategory>('categories'),
      part<CatalogService>('services'),
      part<CatalogEmployee>('employees'),
      part<CatalogPricing>('pricing'),
    ]);
    return { categories, services, employees, pricing };
  }
}

interface Identified {
  id: string;
}

interface Delta<Row> {
  changed: Row[];
  removedIds: string[];
}

function idsOf(rows: Identified[]): string[] {
  return rows.map(({ id }) => id);
}

function toRows({ changed, removedIds }: Delta<Identified>) {
  return { upserts: changed.map((row) => [row.id, JSON.stringify(row)] as const), removedIds };
}

function merge<Row extends Identified>(stored: Row[], { changed, removedIds }: Delta<Row>): Row[] {
  const replaced = new Set([...idsOf(changed), ...removedIds]);
  return [...stored.filter(({ id }) => !replaced.has(id)), ...changed];
}

function toCatalog(
  categories: CatalogCategory[],
  services: CatalogService[],
  employees: CatalogEmployee[],
  pricing: CatalogPricing | undefined,
): ServiceCatalog {
  const promoted = new Map(pricing?.items.map(({ serviceId, ...promotion }) => [serviceId, promotion]));
  return {
    categories: [...categories].sort((a, b) => a.sortOrder - b.sortOrder),
    services: services.map((service) => ({ ...service, ...promoted.get(service.id) })),
    employees,
  };
}
