import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { oneFor } from '#/core/sync/one-for';
import { type ReadRows, readRows, rowsOrNone } from '#/core/sync/read-rows';
import { type DeltaDto, RowDelta } from '#/core/sync/row-delta';
import { type RowSchema, rowSchema } from '#/core/sync/row-schema';
import { type CollectionAnswer, storeAnswer } from '#/core/sync/store-answer';
import { SyncRuns } from '#/core/sync/sync-runs';

import {
  type CatalogCategory,
  CatalogCategoryDtoSchema,
  type CatalogEmployee,
  CatalogEmployeeDtoSchema,
  type CatalogPricing,
  CatalogPricingDtoSchema,
  type CatalogService,
  CatalogServiceDtoSchema,
  CatalogSyncDtoSchema,
  type ServiceCatalog,
} from './catalog-schemas';

const CATEGORIES = rowSchema(CatalogCategoryDtoSchema, ({ id }) => id);
const SERVICES = rowSchema(CatalogServiceDtoSchema, ({ id }) => id);
const EMPLOYEES = rowSchema(CatalogEmployeeDtoSchema, ({ id }) => id);
const PRICING_ID = 'pricing';
const PRICING = rowSchema(CatalogPricingDtoSchema, () => PRICING_ID);

/**
 * Mirrors the bookable catalog of each company, which the server writes in the language of the app. The watermark of the
 * services stands for the whole catalog.
 */
export class DeltaCatalogRepository {
  private readonly runs = new Map<string, SyncRuns<string, ServiceCatalog>>();

  constructor(
    private readonly http: Pick<HttpClient, 'post'>,
    private readonly store: SqliteRowStore,
    private readonly appLanguage: () => string,
  ) {}

  /** Null before the first sync. */
  async getLocal(companyId: string): Promise<ServiceCatalog | null> {
    const { categories, services, employees, pricing } = await this.read(companyId, this.store);
    if (!services.start.since) return null;
    return toCatalog(categories.rows, services.rows, employees.rows, pricing.rows);
  }

  sync(companyId: string): Promise<ServiceCatalog> {
    const runs = oneFor(
      this.runs,
      companyId,
      () =>
        new SyncRuns(
          (language) => this.doSync(companyId, this.store.inLanguage(language)),
          (shared, asked) => shared === asked,
        ),
    );
    return runs.run(this.appLanguage());
  }

  private async doSync(companyId: string, store: SqliteRowStore): Promise<ServiceCatalog> {
    const { categories, services, employees, pricing } = await this.read(companyId, store);
    const since = services.askFrom;
    const replacesAll = since === null;
    const knownOf = <Row>({ rows }: Part<Row>) => (replacesAll ? new Map<string, Row>() : rows);
    const idsOf = <Row>(part: Part<Row>) => [...knownOf(part).keys()];
    const { syncedAt, ...changes } = CatalogSyncDtoSchema.parse(
      await this.http.post(
        '/api/services/catalog/sync',
        {
          since,
          knownCategoryIds: idsOf(categories),
          knownServiceIds: idsOf(services),
          knownEmployeeIds: idsOf(employees),
          pricingHash: knownOf(pricing).get(PRICING_ID)?.hash || null,
        },
        { params: { companyId }, reads: true },
      ),
    );

    const answers: CollectionAnswer[] = [];
    const update = <Row>(part: Part<Row>, change: DeltaDto) => {
      const delta = new RowDelta(part.schema);
      delta.add(change);
      answers.push({ ...delta.toAnswer(part.collection, syncedAt, part.start), replacesAll });
      return delta.appliedTo(knownOf(part));
    };
    const catalog = toCatalog(
      update(categories, changes.categories),
      update(services, changes.services),
      update(employees, changes.employees),
      update(pricing, changes.pricing),
    );
    await storeAnswer(store, answers);
    return catalog;
  }

  private async read(companyId: string, store: SqliteRowStore) {
    const part = async <Row>(name: string, schema: RowSchema<Row>): Promise<Part<Row>> => {
      const collection = `catalog:${companyId}:${name}`;
      return { collection, schema, ...(await rowsOrNone(readRows<Row>(store, collection))) };
    };
    const [categories, services, employees, pricing] = await Promise.all([
      part('categories', CATEGORIES),
      part('services', SERVICES),
      part('employees', EMPLOYEES),
      part('pricing', PRICING),
    ]);
    return { categories, services, employees, pricing };
  }
}

interface Part<Row> extends ReadRows<Row> {
  collection: string;
  schema: RowSchema<Row>;
}

function toCatalog(
  categories: ReadonlyMap<string, CatalogCategory>,
  services: ReadonlyMap<string, CatalogService>,
  employees: ReadonlyMap<string, CatalogEmployee>,
  pricing: ReadonlyMap<string, CatalogPricing>,
): ServiceCatalog {
  const items = pricing.get(PRICING_ID)?.items;
  const promoted = new Map(items?.map(({ serviceId, ...promotion }) => [serviceId, promotion]));
  return {
    categories: [...categories.values()].sort((a, b) => a.sortOrder - b.sortOrder),
    services: [...services.values()].map((service) => ({ ...service, ...promoted.get(service.id) })),
    employees: [...employees.values()],
  };
}
