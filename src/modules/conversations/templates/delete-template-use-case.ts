import type { DeleteTemplateCellUseCase } from './delete-template-cell-use-case';
import type { DeltaTemplatesRepository } from './delta-templates-repository';

/** A template is gone with its last text. */
export class DeleteTemplateUseCase {
  constructor(
    private readonly templates: DeltaTemplatesRepository,
    private readonly deleteCell: DeleteTemplateCellUseCase,
  ) {}

  /** With the texts that others have added meanwhile. */
  async execute(companyId: string, templateId: string): Promise<void> {
    const cells = await this.templates.syncTemplates(companyId);
    for (const cell of cells) {
      if (cell.templateId === templateId) await this.deleteCell.execute(companyId, cell.id);
    }
  }
}
