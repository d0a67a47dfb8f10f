import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { StaffLists } from '#/core/sync/staff-lists';
import type { translatedTextInput } from '#/core/texts/translated-text';

import {
  type Promotion,
  type PromotionDraft,
  PromotionDtoSchema,
  toPromotionRequest,
} from './promotion-schemas';

const LISTS = { promotions: z.array(PromotionDtoSchema) };

export class DeltaPromotionsRepository {
  private readonly lists: StaffLists<{ promotions: Promotion[] }>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post' | 'put' | 'delete'>,
    store: SqliteRowStore,
  ) {
    this.lists = new StaffLists(http, store, LISTS);
  }

  /** Null before the first sync. */
  async getLocalPromotions(companyId: string): Promise<Promotion[] | null> {
    const stored = await this.catalogLists(companyId).readLocal(['promotions']);
    return stored && (stored.promotions ?? []);
  }

  async syncPromotions(companyId: string): Promise<Promotion[]> {
    const { promotions } = await this.catalogLists(companyId).sync(['promotions']);
    return promotions ?? [];
  }

  /** Without an id, a new one. */
  async savePromotion(companyId: string, id: string | null, values: PromotionDraft): Promise<void> {
    const body = toPromotionRequest(values);
    await (id === null
      ? this.http.post('/api/admin/promotions', body, { companyId })
      : this.http.put(apiPath`/api/admin/promotions/${id}`, body, { companyId }));
  }

  async savePromotionTranslation(
    companyId: string,
    id: string,
    language: string,
    text: ReturnType<typeof translatedTextInput>,
  ): Promise<void> {
    const path = apiPath`/api/admin/promotions/${id}/translations/${language}`;
    await this.http.put(path, text, { companyId });
  }

  async deletePromotion(companyId: string, id: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/promotions/${id}`, { companyId }));
  }

  private catalogLists(companyId: string) {
    return this.lists.get(companyId, `promotions:${companyId}:catalog-lists`);
  }
}
