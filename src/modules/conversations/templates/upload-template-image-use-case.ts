import type { PickedPhoto } from '#/core/photos/pick-photos';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaTemplatesRepository } from './delta-templates-repository';
import type { TemplateCell } from './template-schemas';

/** Gives a text that has just been saved the picture of its header. */
export class UploadTemplateImageUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  async execute(companyId: string, saved: TemplateCell, photo: PickedPhoto): Promise<TemplateCell> {
    const uploaded = await settleWrite({
      send: () => this.templates.uploadHeaderImage(companyId, saved.id, photo),
      isDone: async () =>
        (await this.templates.syncTemplates(companyId)).find(
          ({ id, headerImageFileName, updatedAt }) =>
            id === saved.id &&
            headerImageFileName !== null &&
            (headerImageFileName !== saved.headerImageFileName || updatedAt !== saved.updatedAt),
        ) ?? false,
    });
    return uploaded!;
  }
}
