import { HttpError } from '#/core/http/http-error';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaTemplatesRepository } from './delta-templates-repository';

/** Deletes a template's text in one language. */
export class DeleteTemplateCellUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  async execute(companyId: string, cellId: string): Promise<void> {
    try {
      await settleWrite({
        send: () => this.templates.deleteCell(companyId, cellId),
        isDone: async () => (await this.templates.syncTemplates(companyId)).every(({ id }) => id !== cellId),
      });
    } catch (error) {
      // Gone already: an earlier try went no further than this one, or somebody else has deleted it.
      if (!(error instanceof HttpError && error.status === 404)) throw error;
    }
  }
}
