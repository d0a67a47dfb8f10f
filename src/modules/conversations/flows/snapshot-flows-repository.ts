import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { readList } from '#/core/sync/read-list';
import { rowSchema } from '#/core/sync/row-schema';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import { type FlowGroup, FlowGroupDtoSchema } from './flow-schemas';

const GROUPS = rowSchema(FlowGroupDtoSchema, ({ flowKey }) => flowKey);

/**
 * What the platform's assistant says for a company, in one language of its clients. The names of flows, messages and
 * variables are in the language of the app.
 */
export class SnapshotFlowsRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'put' | 'delete'>,
    store: SqliteRowStore,
  ) {
    this.snapshots = new Snapshots(store);
  }

  /** Null before the first sync. */
  getLocalFlows(companyId: string, language: string, uiLanguage: string): Promise<FlowGroup[] | null> {
    return this.snapshots.read(groupsOf(companyId, language, uiLanguage));
  }

  syncFlows(companyId: string, language: string, uiLanguage: string): Promise<FlowGroup[]> {
    const groups = groupsOf(companyId, language, uiLanguage);
    return this.snapshots.sync(groups, async () => {
      const options = { companyId, params: { language, uiLanguage }, verify: true };
      const answer = await this.http.get('/api/admin/flows/messages', options);
      return readList(groups.collection, GROUPS, answer).map((group) => ({
        ...group,
        messages: group.messages.map((message) => ({ ...message, language: message.language ?? language })),
      }));
    });
  }

  async saveFlowMessage(companyId: string, key: string, language: string, content: string): Promise<void> {
    await this.http.put(apiPath`/api/admin/flows/messages/${key}`, { content, language }, { companyId });
  }

  /** Goes back to the platform's text in this language. */
  async resetFlowMessage(companyId: string, key: string, language: string): Promise<void> {
    const path = apiPath`/api/admin/flows/messages/${key}`;
    await orGone(this.http.delete(path, { companyId, params: { language } }));
  }
}

function groupsOf(companyId: string, language: string, uiLanguage: string) {
  return inRow<FlowGroup[]>(`flows:v1:${companyId}:${language}:${uiLanguage}`, 'groups');
}
