import type { DeleteTemplateCellUseCase } from './delete-template-cell-use-case';

/** A template is gone with its last text. */
export class DeleteTemplateUseCase {
  constructor(private readonly deleteCell: DeleteTemplateCellUseCase) {}

  async execute(companyId: string, cellIds: readonly string[]): Promise<void> {
    for (const cellId of cellIds) await this.deleteCell.execute(companyId, cellId);
  }
}
