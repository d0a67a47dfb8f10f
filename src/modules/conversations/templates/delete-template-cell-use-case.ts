import { settleWrite } from '#/core/query/settle-write';

import type { DeltaTemplatesRepository } from './delta-templates-repository';

/** Deletes a template's text in one language. */
export class DeleteTemplateCellUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  async execute(companyId: string, cellId: string): Promise<void> {
    await settleWrite({
      send: () => this.templates.deleteCell(companyId, cellId),
      isDone: async () => (await this.templates.syncTemplates(companyId)).every(({ id }) => id !== cellId),
    });
  }
}
