import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import type { PickedPhoto } from '#/core/photos/pick-photos';
import { rowSchema } from '#/core/sync/row-schema';
import { StaffCollections } from '#/core/sync/staff-collections';
import { type MessageVariable, MessageVariableDtoSchema } from '#/modules/conversations/variable-schema';
import { appendFile } from '#/platform/form-file';

import type { TemplateInput } from './template-rules';
import {
  MessageTemplateDtoSchema,
  SendTemplateResultDtoSchema,
  type TemplateCell,
  type TemplateTrigger,
  TemplateTriggersDtoSchema,
  type TriggerEvent,
} from './template-schemas';

const PATH = '/api/message-templates';
const CELLS = rowSchema(MessageTemplateDtoSchema, ({ id }) => id);

/** A company's own messages. Each language of a template is a cell of its own. */
export class DeltaTemplatesRepository {
  private readonly cells: StaffCollections<TemplateCell>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post' | 'put' | 'delete' | 'postForm'>,
    store: SqliteRowStore,
  ) {
    this.cells = new StaffCollections(http, store, `${PATH}/sync`, CELLS);
  }

  getLocalTemplates(companyId: string): Promise<TemplateCell[]> {
    return this.collection(companyId).readLocal();
  }

  syncTemplates(companyId: string): Promise<TemplateCell[]> {
    return this.collection(companyId).sync();
  }

  templatesSyncedAt(companyId: string): Promise<string | null> {
    return this.collection(companyId).lastSyncedAt();
  }

  async createTemplate(companyId: string, input: TemplateInput): Promise<TemplateCell> {
    return MessageTemplateDtoSchema.parse(await this.http.post(PATH, input, { companyId }));
  }

  async updateCell(companyId: string, cellId: string, input: TemplateInput): Promise<TemplateCell> {
    const path = apiPath`/api/message-templates/${cellId}`;
    return MessageTemplateDtoSchema.parse(await this.http.put(path, input, { companyId }));
  }

  async addTranslation(
    companyId: string,
    templateId: string,
    language: string,
    { name: _name, ...texts }: TemplateInput,
  ): Promise<TemplateCell> {
    const path = apiPath`/api/message-templates/${templateId}/translations`;
    return MessageTemplateDtoSchema.parse(await this.http.post(path, { language, ...texts }, { companyId }));
  }

  async deleteCell(companyId: string, cellId: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/message-templates/${cellId}`, { companyId }));
  }

  async uploadHeaderImage(companyId: string, cellId: string, photo: PickedPhoto): Promise<TemplateCell> {
    const form = new FormData();
    await appendFile(form, 'file', photo);
    const path = apiPath`/api/message-templates/${cellId}/header-image`;
    return MessageTemplateDtoSchema.parse(await this.http.postForm(path, form, { companyId }));
  }

  async getVariables(companyId: string, language: string): Promise<MessageVariable[]> {
    const answer = await this.http.get(`${PATH}/variables`, { companyId, params: { language } });
    return z.array(MessageVariableDtoSchema).parse(answer);
  }

  async getTriggers(companyId: string, templateId: string): Promise<TemplateTrigger[]> {
    return TemplateTriggersDtoSchema.parse(await this.http.get(triggersPath(templateId), { companyId }));
  }

  /** For each of the services at each of the events. */
  async addTriggers(
    companyId: string,
    templateId: string,
    triggers: { serviceIds: string[]; eventTypes: TriggerEvent[]; defaultSelect: boolean },
  ): Promise<TemplateTrigger[]> {
    const answer = await this.http.post(triggersPath(templateId), triggers, { companyId });
    return TemplateTriggersDtoSchema.parse(answer);
  }

  async deleteTrigger(companyId: string, triggerId: string): Promise<void> {
    const path = apiPath`/api/message-templates/triggers/${triggerId}`;
    await orGone(this.http.delete(path, { companyId }));
  }

  async sendTest(companyId: string, cellId: string, clientId: string): Promise<boolean> {
    const path = apiPath`/api/message-templates/${cellId}/send`;
    return SendTemplateResultDtoSchema.parse(await this.http.post(path, { clientId }, { companyId })).sent;
  }

  private collection(companyId: string) {
    return this.cells.get(companyId, `message-templates:v1:${companyId}`);
  }
}

function triggersPath(templateId: string): string {
  return apiPath`/api/message-templates/${templateId}/triggers`;
}
